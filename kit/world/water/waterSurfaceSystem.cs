namespace Qorvel;

/// <summary>What others ask of a body of water.</summary>
public class waterSurfaceSystem : Behaviour
{
    /// <summary>How high the surface is above or below a point.</summary>
    public virtual float GetWaterLevel(Vector3 worldPoint) => -1;
    public virtual Vector3 GetSurfaceNormal(Vector3 worldPoint) => Vector3.Zero;
    public virtual Vector3 getGravityForce() => Vector3.Zero;
    public virtual float getDensity() => -1;
    public virtual float CalculateVolume_Mesh(Mesh mesh, Transform trans) => -1;
    public virtual bool IsPointInsideCollider(Vector3 point, Collider collider, Box colliderBounds) => false;
}
