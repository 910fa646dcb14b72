/*
 * Holds sample openings for the three driver screens, as data without logic. A screen with one
 * opening has a plain object, and one with several has an array. The params have the shape that
 * routes.ts declares for the same screen names, so a member renamed in the courier's profile or in
 * the application has to change here too.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * Both application screens begin with an empty entry, which works because their params may be
 * undefined: that is a first application with nothing to correct. The second entry carries a
 * filled one. In the refused application the reason, the one rejected document and the list of
 * required documents all speak of INSURANCE, so keep them in step.
 */
export const samples: RouteSamples = {
  // An approved courier.
  DriverHome: { member: 'kenji' },
  DriverApply: [
    {},
    {
      way: 'to change an application',
      member: 'kenji',
      params: {
        driver: {
          vehicle: 'SCOOTER',
          fullName: 'Kenji Sato',
          phone: '+39 333 123 4567',
          city: 'Como',
          countryCode: 'IT',
          baseLat: 45.81,
          baseLng: 9.08,
          radiusKm: 5,
          licenseNumber: 'U1234567X',
          plate: 'AB123CD',
          insuranceDeclared: true,
          status: 'APPROVED',
          isOnline: false,
          documents: ['ID_FRONT', 'ID_BACK', 'SELFIE', 'LICENSE'],
        },
      },
    },
  ],
  DriverCorvXApply: [
    {},
    {
      way: 'after a refusal',
      member: 'kenji',
      params: {
        application: {
          id: '1',
          type: 'TAXI',
          status: 'REJECTED',
          rejectReason: 'The photo of the insurance cannot be read.',
          countryCode: 'IT',
          fullName: 'Kenji Sato',
          phone: '+39 333 123 4567',
          licenseNumber: '118',
          licenseMunicipality: 'Como',
          kbNumber: 'KB4711',
          kbExpiry: '2031-05-01',
          drivingLicenseNumber: 'U1234567X',
          drivingLicenseExpiry: '2031-05-01',
          plate: 'AB123CD',
          vehicleModel: 'Prius',
          vehicleColor: 'White',
          vehicleYear: 2022,
          seats: 4,
          insuranceCompany: 'Lario',
          insurancePolicy: 'P-4711',
          insuranceExpiry: '2031-05-01',
          localPermitNumber: '',
          localPermitIssuer: '',
          documents: [{ kind: 'INSURANCE', status: 'REJECTED', rejectReason: 'Cannot be read' }],
          requiredDocs: ['LICENSE_AUTH', 'CAP_KB', 'INSURANCE'],
          optionalDocs: [],
        },
      },
    },
  ],
};
