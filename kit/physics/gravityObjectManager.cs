namespace Qorvel;

/// <summary>Gravity as the character controller sees it. The base never changes and never searches a surface.</summary>
public class gravityObjectManager : Behaviour
{
    public virtual void onGroundOrOnAir(bool state) { }
    public virtual bool isSearchingSurface() => false;
    public virtual Vector3 getCurrentNormal() => Vector3.Zero;
    /// <summary>The pivot that turns while the gravity changes.</summary>
    public virtual Transform getGravityCenter() => null;
    public virtual bool isPlayerSearchingGravitySurface() => false;
    public virtual bool isUsingRegularGravity() => true;
}
