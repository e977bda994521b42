namespace Qorvel;

/// <summary>Base of what moves a creature that walks on any side of things.</summary>
public abstract class spiderControllerInterface : Behaviour
{
    /// <summary>Whether it holds on to the ground, which it doesn't in a leap.</summary>
    public virtual void setGroundcheck(bool b) { }
    /// <param name="direction">1 long at most.</param>
    public virtual void walk(Vector3 direction) { }
    public virtual void run(Vector3 direction) { }
    public virtual void turn(Vector3 goalForward) { }
    public virtual Vector3 getGroundNormal() => default;

    // what its camera turns about, and whose axes give the directions
    public virtual Vector3 getCamTargetPosition() => default;
    public virtual Quaternion getCamTargetRotation() => Quaternion.Identity;
    public virtual void setTargetPosition(Vector3 pos) { }
    public virtual void setTargetRotation(Quaternion rot) { }
    public virtual Transform getCameraTarget() => null;
}
