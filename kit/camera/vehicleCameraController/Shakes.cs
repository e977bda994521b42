namespace Qorvel;

public partial class vehicleCameraController
{
    /// <summary>How a vehicle's hits and shots shake the driver's view.</summary>
    public class shakeSettingsInfo : externalShakeInfoListElement
    {
        public bool useDamageShake;
    }
}
