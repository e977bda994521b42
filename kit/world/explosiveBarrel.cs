/*
 * Holds a barrel's settings, which are whether it can explode, its force, its radius and its
 * owner; the methods only store what they are given, without checking it.
 */
namespace Qorvel;

/// <summary>A barrel that explodes when it is hit hard.</summary>
public class explosiveBarrel : Behaviour
{
    public bool canExplode = true;
    public float explosionForce = 300, damageRadius;

    [RunTime] public SceneObject barrelOwner;

    public void setExplosionValues(float force, float radius) => (explosionForce, damageRadius) = (force, radius);
    public void canExplodeState(bool state) => canExplode = state;
    public void setExplosiveBarrelOwner(SceneObject newExplosiveBarrelOwner) => barrelOwner = newExplosiveBarrelOwner;
}
