/*
 * Tests how arrows stick in different surfaces and how a spear carries a figure off. Build lays a
 * corner of materials, a strip of earth and an oak wall, and adds two behaviours that each run a
 * routine of their own from the start. Volley makes one bow and shoots it from place to place; two
 * seconds in, Throw puts together a single spear and launches it.
 */
namespace HollowHunt;

/// <summary>Arrows fly into a piece of everything and into the ground, and a spear takes somebody along to a wall.</summary>
public static class ArrowsAndSpears
{
    public static readonly SceneRecipe Recipe = new("Arrows and spears", Build);

    static IEnumerable<SceneObject> Build()
    {
        Site site = new();
        new Materials().Corner.Build(site);
        site.Block(new() { Surface = SurfaceKind.Earth, Color = new(.4f, .33f, .24f) }, new(0, -.47f, 7), new(13, 1, 12), Ground.Grass);
        // Stands 8 metres behind the figure and in line with the spear's path at x 8.4, to stop
        // whatever it brings along.
        site.Block(Stuffs.Oak, new(8.4f, 1.5f, 14), new(5, 3, .3f), Ground.Wood);
        return
        [
            .. site.Finish(), .. Stage.Day(), new("Arrows") { new Volley() }, new("Spears") { new Throw() }, StandIn.Make(Survivor.Creature, new(8.4f, 0, 6)),
            new("Surfaces") { ImpactSurfaces.Manager() },
            new("Eyes")
            {
                Tag = "MainCamera", Position = new(1.6f, 1.8f, 2.8f), Angles = new(3, 2, 0),
                Parts = [new Camera { FieldOfView = 55, Near = .05f }, new SoundListener()]
            },
        ];
    }

    sealed class Volley : Behaviour
    {
        protected override void OnStart() => StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            SceneObject string_ = new("String");
            var kind = Bows.For(Bows.Kinds[0], string_.Transform);
            // The bow takes String as its camera, so moving and turning that object is what aims
            // each shot.
            var fires = kind.mainSimpleWeaponSystem;
            (fires.playerControllerGameObject, fires.mainCameraTransform) = (SceneObject, string_.Transform);
            SceneObject.Add(string_);
            SceneObject.Add(fires.SceneObject);
            yield return Wait.Seconds(.5f);
            // Three rounds of six shots, at x -4.25 to 4.25: nearly level, slanting to the right,
            // and steeply down. The last drops 1.5 metres in a little over 4, and so comes down on
            // the earth.
            foreach (var way in (Vector3[])[new(0, -.02f, 1), new(.2f, 0, 1), new(0, -.35f, 1)])
                for (float x = -4.25f; x < 5; x += 1.7f)
                {
                    string_.Transform.SetPose(new(x, 1.5f, 4), Quaternion.Look(way));
                    fires.shootWeaponExternally();
                    // The surface list is given to each arrow right after its shot, while it is
                    // still the current projectile.
                    fires.getCurrentProjectileSystem().Get<arrowProjectile>().setArrowSurfaceTypeInfoList(kind.arrowSurfaceTypeInfoList);
                    yield return Wait.Seconds(.12f);
                }
        }
    }

    sealed class Throw : Behaviour
    {
        protected override void OnStart() => StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(2);
            // The shaft is a child lying along the flight, its middle set back, so that the
            // object's origin with the small trigger is towards the point.
            SceneObject shaft = new("Shaft") { Position = new(0, 0, -.75f), Angles = new(90, 0, 0) };
            shaft.Add(Spear.Thing.Make());
            // The ability is called by name; nameof keeps the text in step if the method is
            // renamed.
            spearProjectile spear = new() { layer = GameLayers.Ground, rayDistance = .35f, abilityFunctionName = nameof(spearProjectile.checkObjectDetected) };
            Scenes.Current.Add(new SceneObject("Spear")
            {
                Position = new(8.4f, 1.25f, 1),
                Parts = [spear, new Body { UseGravity = false, Smooth = true }, new SphereCollider { Radius = .02f, IsTrigger = true }, shaft]
            });
            // The spear is in the scene before it gets its settings, and initializeProjectile
            // comes last, as it starts the flight with them. At 16 m/s the figure, 5 metres away,
            // is reached in about .3 seconds.
            spear.setProjectileInfo(new()
            {
                projectileSpeed = 16, projectileWithAbility = true, killInOneShot = true, targetToDamageLayer = Firearm.Targets,
                useRaycastCheckingOnRigidbody = true
            });
            spear.initializeProjectile();
        }
    }
}
