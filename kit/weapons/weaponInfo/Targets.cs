namespace Qorvel;

/// <remarks>At whom it fires by itself, and at whom it doesn't.</remarks>
public partial class weaponInfo
{
    /// <summary>Who can be marked, or sought by its shots.</summary>
    public List<string> tagToLocate = [];
    /// <summary>Degrees from the middle of the view within which its shots seek somebody; 0 for the nearest, wherever he is.</summary>
    public float seekerAngle;
    public string locatedEnemyIconName = "Homing Located Enemy";

    public bool autoShootOnTag;
    public int layerToAutoShoot;
    public List<string> autoShootTagList = [];
    public float maxDistanceToRaycast;
    public bool shootAtLayerToo;

    public bool avoidShootAtTag;
    public int layertToAvoidShoot;
    public List<string> avoidShootTagList = [];
    public float avoidShootMaxDistanceToRaycast;
    public bool avoidShootAtLayerToo;
    public bool useLowerPositionOnAvoidShoot;
}
