namespace HollowHunt;

/// <summary>A broad blade on a long rod that swings from side to side, and cuts whoever stands in its way.</summary>
public class SwingingBlade : Behaviour
{
    /// <summary>Metres, degrees to each side, and seconds there and back.</summary>
    const float Long = 2.3f, Swings = 48, Period = 3.4f;
    /// <summary>Metres a second for what is too hard for it.</summary>
    const float Push = 4;

    public sliceObject edge;

    public static SceneObject Make(Vector3 hinge)
    {
        MeshBuilder rod = new(), blade = new();
        rod.Cylinder(new(0, .05f, 0), new(0, -Long + .1f, 0), .035f, .035f, 10);
        // a half moon with a sharp rim
        const int parts = 14;
        for (int i = 0; i < parts; i++)
        {
            blade.Quad(At(i, .62f, 0), At(i, .2f, -.02f), At(i + 1, .2f, -.02f), At(i + 1, .62f, 0));
            blade.Quad(At(i + 1, .62f, 0), At(i + 1, .2f, .02f), At(i, .2f, .02f), At(i, .62f, 0));
        }
        BoxCollider reach = new() { IsTrigger = true, Size = new(1.05f, .5f, .08f) };
        sliceObject cuts = new()
        {
            sliceActive = true, disableSliceAfterFirstCutEnabled = false, targetToDamageLayer = Firearm.Targets, triggerCollider = reach,
            activateDamageOnSlice = true, damageAmountToApplyOnSlice = 40, applyForcesOnObjectsDetected = true, forceMode = ForceMode.Impulse,
        };
        return new("Swinging blade")
        {
            Position = hinge,
            Parts =
            [
                new SwingingBlade { edge = cuts }, new MeshRenderer { Mesh = rod.Build("Rod"), Material = Stuffs.Iron },
                new SceneObject("Blade") { new MeshRenderer { Mesh = blade.Build("Blade"), Material = Stuffs.Steel } },
                new SceneObject("Edge") { Position = new(0, -Long, 0), Parts = [new Body { IsKinematic = true }, reach, cuts] },
            ],
        };

        static Vector3 At(int i, float far, float thick)
        {
            var (aside, down) = MathF.SinCos((i / (float)parts - .5f) * 2.5f);
            return new(aside * far, .3f - Long - down * far, thick);
        }
    }

    protected override void OnPhysicsStep()
    {
        var (there, way) = MathF.SinCos(Time.Now * MathF.Tau / Period);
        Transform.LocalAngles = new(0, 0, Swings * there);
        edge.addForceMultiplier = Push * MathF.Sign(way);
    }
}
