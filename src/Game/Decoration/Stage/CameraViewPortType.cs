/*
 * Selects the camera position and background scale in CameraManager.ChangeViewPortType; the
 * bracelet, like a view without any position, only runs the completion.
 */
namespace LumoGame;

public enum CameraViewPortType
{
    CameraViewPortTypeDressUp, CameraViewPortTypeMakeUp, CameraViewPortLegHair, CameraViewPortArmHair,
    CameraViewPortDryHair,
    CameraViewPortBracelet, CameraViewPortLipMask, CameraViewPorNoseHair, CameraViewPortRoom, CameraViewPorFaceCloseUp,
    CameraViewPorSunblock, CameraWardrobeViewType, CameraWardrobeViewDressUpType, CameraWardrobeViewMakeUpType,
}
