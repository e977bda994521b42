using Qorvel.Audio;

namespace HollowHunt;

/// <summary>What arrows leave where they stick: a rope to climb, and a line to balance on.</summary>
public static class ArrowLines
{
    /// <summary>Metres that an arrow carries with it.</summary>
    const float Longest = 24;

    static readonly Material
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .5f, .32f) }, cable = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .22f, .25f) };

    static readonly Sound unwinds = new("rope unwinds", 3, i => Wave.Noise(.7f, i + 6).Band(t => 900 + 1800 * t,
        1.4f).Shape(t => (1 - t / .7f) * (.6f + .4f * MathF.Sin(t * 190)))
        .With(Treads.Creak(.4f, 50 + 8 * i, 420, i + 2), .5f, .5f).Loud(-24).Samples);

    /// <summary>One metre along Z, to be stretched.</summary>
    static SceneObject Cord(Material material, float radius, params ReadOnlySpan<EngineObject> parts)
    {
        SceneObject cord = new("Cord") { Parts = parts };
        cord.Add(new MeshRenderer
        {
            Mesh = new MeshBuilder().Cylinder(default, Vector3.UnitZ, radius, radius, 7).Build("Cord"), Material = material, CastsShadows = false
        });
        return cord;
    }

    /// <summary>Hangs down to the ground.</summary>
    public static SceneObject Rope()
    {
        SceneObject top = new("Top"), bottom = new("Bottom") { Position = Vector3.UnitZ };
        SwingingRope swing = new() { most = 24 };
        climbRopeTriggerSystem rope = new() { topTransform = top.Transform, bottomTransform = bottom.Transform, swing = swing };
        var cord = Cord(hemp, .018f, top, bottom, swing, rope, new BoxCollider { IsTrigger = true, Center = new(0, 0, .5f), Size = new(.5f, .5f, 1) });
        return new("Rope of an arrow")
        {
            new portableClimbRopeTriggerSystem
            {
                useDownRaycastDirection = true, raycastLayermask = GameLayers.Ground, maxRaycastDistance = Longest, checkSurfaceLayer = true, raycastRadius = 1,
                destroyObjectIfSurfaceNotFound = true, mainClimbRopeTriggerSystem = rope, ropePivotTransform = cord.Transform
            },
            new SoundSource { NearDistance = 2, FarDistance = 30 }, cord
        };
    }

    /// <summary>Is stretched to the wall across.</summary>
    public static SceneObject Line()
    {
        SceneObject from = new("Beginning"), to = new("End");
        simpleWaypointSystem way = new() { wayPoints = [from.Transform, to.Transform] };
        BendingBeam bends = new() { gives = .12f, quietFor = 2, creaks = [new AudioElement { clip = Strays.Creak }] };
        var cord = Cord(cable, .016f, new walkOnBalanceTriggerSystem { mainSimpleWaypointSystem = way, bends = bends },
            new BoxCollider { IsTrigger = true, Center = new(0, .7f, .5f), Size = new(1.2f, 2, 1) },
            new BoxCollider { Center = new(0, -.03f, .5f), Size = new(.06f, .06f, 1) }, new footStepSurfaceSystem { surfaceName = nameof(Ground.Metal) });
        return new("Line of an arrow")
        {
            new portableWalkOnBalanceTriggerSystem
            {
                raycastLayermask = GameLayers.Ground, maxRaycastDistance = Longest, checkSurfaceLayer = true, raycastRadius = .4f,
                destroyObjectIfSurfaceNotFound = true, checkSurfaceInclination = true, minSurfaceInclination = 50, pivotTransform = cord.Transform,
                startTransform = from.Transform, endTransform = to.Transform
            },
            way, bends, from, to, cord, new SoundSource { NearDistance = 2, FarDistance = 30 },
        };
    }

    /// <summary>Unwinds what an arrow carries, once it sticks in something that stands fast. The oldest of them is gone when there are too many.</summary>
    public class Reel : Behaviour
    {
        /// <summary>How many hang at a time, and how far behind the tip a rope is tied.</summary>
        const int Most = 4;
        const float Tied = .62f;

        static readonly List<SceneObject> all = [];

        public SceneObject laid;

        public void Lay(SceneObject met)
        {
            if (met == null || met.GetAbove<Body>() != null) return;

            var ahead = Transform.Forward;
            bool hangs = laid.Get<portableClimbRopeTriggerSystem>() != null;
            // it may have gone in deep
            var surface = Physics.Ray(Transform.Position - ahead, ahead, out var hit, 1.2f, GameLayers.Ground,
                triggers: false) ? hit.Point : Transform.Position;
            var own = laid.Clone(surface - ahead * (hangs ? Tied : Tied / 2), hangs ? Quaternion.Identity : Transform.Rotation);
            own.Get<portableClimbRopeTriggerSystem>()?.activateClimbRopeTrigger();
            own.Get<portableWalkOnBalanceTriggerSystem>()?.activateWalkOnBalanceTrigger();
            own.Get<SoundSource>().PlayOnce(unwinds);
            all.RemoveAll(static line => line == null || line.IsDestroyed);
            all.Add(own);
            if (all.Count <= Most) return;

            all[0].Destroy();
            all.RemoveAt(0);
        }
    }
}
