using Jitter2.LinearMath;

namespace Engine;

// where the mass lies, and how hard it is to turn
partial class Body
{
    [Setting] Vector3? centerOfMass;

    internal readonly List<Collider> Colliders = [];
    bool weightOld;
    float thickness;

    /// <summary>From the object's place to the centre of its mass, along its own axes.</summary>
    internal Vector3 Center { get; private set; }

    /// <summary>From the object's place, along its own axes and in the world's measure; told by the colliders until it is set.</summary>
    public Vector3 CenterOfMass
    {
        get
        {
            Physics.Sync();
            return centerOfMass ?? Center;
        }
        set
        {
            centerOfMass = value;
            WeighAgain();
        }
    }

    public Vector3 WorldCenterOfMass => Position + Vector3.Transform(CenterOfMass, Rotation);

    internal void WeighAgain()
    {
        if (weightOld || !Running) return;

        weightOld = true;
        Physics.ToWeigh.Add(this);
    }

    /// <summary>Spreads the mass over the colliders by their volume.</summary>
    internal void Weigh()
    {
        weightOld = false;
        if (Real is null) return;

        float volume = 0;
        thickness = float.PositiveInfinity;
        var middle = Vector3.Zero;
        var inertia = JSymmetricMatrix.Zero;
        foreach (var collider in Colliders)
        {
            if (collider.IsTrigger) continue;

            foreach (var part in collider.Parts)
            {
                if (part is TrianglePart) continue;

                part.CalculateMassInertia(out var own, out var center, out float share);
                volume += share;
                thickness = MathF.Min(thickness, ((ConvexPart)part).Thickness);
                middle += center * share;
                inertia += own;
            }
        }

        if (volume > 0)
        {
            middle /= volume;
            inertia -= ConvexPart.Offset(middle, volume);
        }
        // the parts were measured from the old centre
        var found = Center + middle;
        // nothing turns a kinematic body about its mass, and its triangles can't be shifted
        var wanted = IsKinematic ? Vector3.Zero : centerOfMass ?? found;
        inertia = volume > 0 ? inertia * (Mass / volume) : JSymmetricMatrix.Identity * Mass;
        Real.SetMassInertia(inertia, Mass);

        if ((wanted - Center).LengthSquared() < 1e-12f) return;

        Center = wanted;
        PoseReal();
        foreach (var collider in Colliders) collider.PlaceParts();
    }
}
