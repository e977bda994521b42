namespace Qorvel;

/// <summary>Scans things in the world and keeps what it learns.</summary>
public class scannerSystem : Behaviour
{
    public bool scannerModeIsActivated;

    public void disableScanner() { }
    public void enableOrDisableScannerZoom(bool state) { }
}
