namespace Qorvel;

/// <summary>Jumps across gaps that the navigation mesh marks with a link.</summary>
public partial class AINavMesh
{
    public bool checkOffMeshLinkJumpsEnabled = true;
    // shorter links are walked over
    public bool checkDistanceOnOffMeshLink;
    public float minDistanceOnOffMeshLink;
    public bool checkHorizontalDistanceOnOffMeshLink;
    public float minHorizontalDistanceOnOffMeshLink;
    public bool checkVerticalDistanceOnOffMeshLink;
    public float minVerticalDistanceOnOffMeshLink;
    public bool adjustJumpPowerToDistance = true;
    public float regularJumpPower = 6;
    public float maxJumpPower = 15;
    /// <summary>Added to the power for each metre.</summary>
    public float jumpMultiplierPercentage = .5f;

    /// <summary>In the air.</summary>
    [RunTime] public bool lookingPathAfterJump;

    public void activateJumpExternally(float jumpDistance) { }
    public void setJumpPower(float newValue) => playerControllerManager?.setJumpPower(newValue);
    public void setOriginalJumpPower() => playerControllerManager?.setOriginalJumpPower();
}
