/*
 * Builds a place in which gravity differs from spot to spot, and a player who can walk on walls to
 * try it. Place lays the paving and hands a Site to each of Drum, Planet, Wind and WeightlessRoom,
 * which build what is seen there and a trigger that acts on whoever enters. The wind stands just
 * before the balcony of the weightless room, so their positions and heights belong together.
 * Characters made by Walker keep going by Onward, and Revolving turns the drum in the physics
 * step.
 */
namespace HollowHunt;

/// <summary>Places where down is elsewhere: a drum that turns, a small planet, a lift of wind, and a room without weight at its top.</summary>
public static class OwnGravity
{
    public static readonly SceneRecipe Recipe = new("Gravity", () =>
    {
        var can = Capability.With(new WallWalking());
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: can);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        // one is here to fall
        player.GetBelow<playerController>().fallDamageEnabled = false;
        return
        [
            .. Place(), player,
            new("Air")
            {
                new Atmosphere
                {
                    SkyTop = new(.02f, .035f, .09f), SkyHorizon = new(.16f, .17f, .3f), Stars = 1, FogColor = new(.1f, .11f, .19f), FogDensity = .004f,
                    AmbientAbove = new(.36f, .4f, .56f), AmbientAround = new(.32f, .33f, .44f), AmbientBelow = new(.27f, .25f, .31f),
                },
            },
            new("Moon")
            {
                Angles = new(38, 35, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(.66f, .76f, 1), Intensity = .8f, CastsShadows = true }]
            },
        ];
    });

    static readonly Material
        paving = new() { Surface = SurfaceKind.Tiles, Color = new(.34f, .36f, .42f), SecondColor = new(.2f, .21f, .26f), Size = 3, Wear = .4f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f), Wear = .4f },
        darkPlanks = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .2f, .15f), Wear = .4f },
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.46f, .62f, .34f), Wear = .4f },
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.16f, .28f, .16f), Size = 1.5f },
        panels = new() { Surface = SurfaceKind.Tiles, Color = new(.5f, .55f, .6f), SecondColor = new(.3f, .34f, .4f), Size = 4, Shine = .3f },
        draught = new(Shader.Glowing) { Color = new(.55f, .8f, 1) };

    static IEnumerable<SceneObject> Place()
    {
        Site site = new();
        // The middle is half the thickness down, so the upper face is at y 0, from which the other
        // heights are counted.
        site.Block(paving, new(0, -.5f, 16), new(60, 1, 64));
        Drum(site.At(-12, 0, 14));
        Planet(site.At(14, 10, 18));
        Wind(site.At(0, 0, 20));
        // The balcony starts at z = 30 - 8 = 22, and the draught around z = 20 ends at 21.5: half
        // a unit lies between them.
        WeightlessRoom(site.At(0, Upstairs, 30));
        foreach (int side in (int[])[-1, 1]) site.At(side * 3.5f, 0, 12).Lantern(Lamps.Flame, 6, 10);
        return site.Finish();
    }

    /// <summary>One can walk all round its inside while it turns.</summary>
    static void Drum(Site at)
    {
        const float radius = 5, length = 8, thick = .25f;
        const int sides = 14;
        // The side of a polygon with 14 sides around a circle of radius 5 is 2.28 long; the extra
        // .06 lets neighbours overlap, so no gap opens between them.
        float width = 2 * radius * MathF.Tan(MathF.PI / sides) + .06f;
        // The axis is at radius + thick, 5.25 up, so the lowest side rests on the ground.
        var drum = at.At(0, radius + thick, 0).Moving("Drum", spot =>
        {
            for (int i = 0; i < sides; i++)
            {
                // Turned about the axis first and then moved down in the turned frame, each board
                // lands at its own place on the ring.
                var side = spot.Turned(roll: 360f / sides * i);
                side.Box(i % 2 == 0 ? planks : darkPlanks, new(0, -radius - thick / 2, 0), new(width, thick, length));
                // True for 3, 8 and 13: three lamps, spread round the ring.
                if (i % 5 == 3) side.At(0, -radius, 2.6f).Lamp();
            }
        }, new Body { IsKinematic = true }, new Revolving { degrees = 8 });
        // Colliders for the boards, with the same turn, centre and size as above; change both or
        // feet won't meet the wood. Each one names the drum as its parent, for whoever stands on
        // it.
        for (int i = 0; i < sides; i++)
            drum.Add(new SceneObject("Side")
            {
                Tag = "moving", Angles = new(0, 0, 360f / sides * i),
                Parts = [new BoxCollider { Center = new(0, -radius - thick / 2, 0), Size = new(width, thick, length) },
                    new parentAssignedSystem { parentGameObject = drum }, new footStepSurfaceSystem { surfaceName = nameof(Ground.Wood) }],
            });
        foreach (int end in (int[])[-1, 1]) at.Turned(pitch: end * 8).Block(paving, new(0, .02f, end * (length / 2 + .95f)), new(3, .2f, 1.9f));

        // Hung on the place and not on the drum, so the trigger stays still while the drum turns
        // within it.
        at.At(0, radius, 0).Gravity(new BoxCollider { IsTrigger = true, Size = new(radius * 2, radius * 2, length) }, new() { setGravityMode = false });
        // A heading of 90 leads across the axis and so round the drum; 0 would lead along it and
        // out at the end.
        at.Put(Walker(Survivor.Creature, new(0, .3f, 1.5f), 90));
    }

    /// <summary>Everything falls towards its middle.</summary>
    static void Planet(Site at)
    {
        const float radius = 5;
        // Only what is seen; the collider of the same radius follows as an object of its own, with
        // the tag and the surface.
        at.Ball(grass, default, new(radius * 2), 40);
        at.Put(new("Planet")
        {
            Tag = "sphere", Parts = [new SphereCollider { Radius = radius }, new footStepSurfaceSystem { surfaceName = nameof(Ground.Grass) }]
        });
        // Turns about the planet's middle, then goes out along the turned up direction, so
        // whatever is put there stands upright on the ground; the .03 sinks its foot a little. A
        // pitch of 180 leads to the underside.
        Site On(float pitch, float roll) => at.Turned(0, pitch, roll).At(0, radius - .03f, 0);
        On(0, 26).Lantern(Lamps.Flame, 6, 9);
        // This second turn comes after the step outward, so it spins the bench on its spot and
        // doesn't move it over the planet.
        On(-35, 20).Turned(40).Bench(Stuffs.Oak);
        On(180, 26).Lamp();
        foreach (var (pitch, roll, high) in ((float, float, float)[])[(50, 18, 3.4f), (70, -24, 2.6f), (-60, -40, 3), (100, 60, 2.8f), (-110, 30, 3.6f),
            (150, -50, 2.6f)]) On(pitch, roll).Fir(needles, high);

        // The pull reaches 9.5 from the middle, 4.5 above the planet's ground. The middle is 10
        // up, so the trigger ends .5 above the paving and somebody who walks beneath already
        // reaches into it.
        at.Gravity(new SphereCollider { IsTrigger = true, Radius = radius * 2 - .5f }, new()
        {
            changeGravityDirectionActive = true, preservePlayerVelocity = false, useCenterPoint = true, useCenterPointOnCharacters = true,
            useWithAnyRigidbody = true, useCenterPointForRigidbodies = true,
        });
        // At z = 1.2 the ground is 4.85 from the middle in height, so he starts about .15 above
        // it.
        at.Put(Walker(Survivor.Creature, new(0, radius, 1.2f), 0));
    }

    /// <summary>
    /// Height of the room's floor over the paving. The pillars take their length from it too, so
    /// they reach the ground if it changes.
    /// </summary>
    const float Upstairs = 8;

    /// <summary>Whoever jumps into it rises to the balcony.</summary>
    static void Wind(Site at)
    {
        const float wide = 1.5f;
        at.Tube(Stuffs.Iron, default, new(0, .06f, 0), wide + .15f, sides: 24).Tube(Stuffs.Dark, default, new(0, .07f, 0), wide, sides: 24);
        // Each bar is a chord of the ring, 2 * sqrt(wide² - x²) with x = i * .4: 3 long in the
        // middle, 1.8 for the outermost at 1.2.
        for (int i = -3; i <= 3; i++) at.Box(Stuffs.Steel, new(i * .4f, .08f, 0), new(.05f, .03f, MathF.Sqrt(wide * wide - i * i * .16f) * 2));
        at.Put(new("Draught")
        {
            Position = new(0, .1f, 0), Angles = new(-90, 0, 0),
            Parts = [new Particles
            {
                // At a rate of 46 and a life of 1.7 about 78 are in the air at once, well under
                // the 200 allowed.
                Material = draught, StartsFull = true, Rate = 46, Most = 200, Life = 1.7f, Speed = 6, Angle = 2, Area = new(wide * 1.7f, wide * 1.7f, .1f),
                Size = .018f, EndSize = .01f, Stretch = .09f, Whirl = .3f, Color = new(.7f, .85f, 1, .5f), EndColor = new(.6f, .8f, 1, 0)
            }],
        });

        // from where it ends, a jump carries on to a little above the balcony
        const float high = 6, push = 15;
        // Acceleration leaves mass out, so light and heavy things are pushed up alike.
        addForceToObjectSystem wind = new()
        {
            updateWindDirectionOnUpdate = true, forceAmountCharacters = push, forceModeCharacters = ForceMode.Acceleration, forceAmountRegularObjects = push,
            forceModeRegularObjects = ForceMode.Acceleration
        };
        at.Put(GameWords.Make(out var told));
        // The pitch of -90 turns Z upward, which is why the box has its height as third size; with
        // its middle at 3 it reaches from 0 to 6. Entering and leaving keep the wind's list of
        // objects up to date.
        at.Put(new("Wind")
        {
            Position = new(0, high / 2, 0), Angles = new(-90, 0, 0),
            Parts = [wind, new BoxCollider { IsTrigger = true, Size = new(wide * 2, wide * 2, high) },
                new Draught { told = told, eventOnEntered = { wind.addNewObject }, eventOnLeft = { wind.removeObject } }],
        });
    }

    /// <summary>Tells whoever stands in it with which key it takes him up.</summary>
    sealed class Draught : Gatekeeper
    {
        public GameWords told;

        protected override void OnFrame()
        {
            // Returns without a player, while he is in the air, or when he stands elsewhere, so
            // the hint isn't renewed once he rises.
            if (Qorvel_Utils.findMainPlayerOnScene()?.Get<playerComponentsManager>() is not { mainPlayerController.playerOnGround: true } who
                || !IsInside(who.SceneObject)) return;

            // The label is asked for anew in each frame, so it follows the input manager's present
            // key.
            string key = who.mainPlayerInputManager.LabelOf(KeyNames.Jump);
            told.Say($"{Translation.Of(key)}   {Translation.Of(KeyNames.Jump)}", .3f);
        }
    }

    /// <summary>Above the place, behind a balcony.</summary>
    static void WeightlessRoom(Site at)
    {
        const float wide = 11, high = 7, deep = 10, thick = .4f;
        // The floor is 3 deeper than the ceiling and moved by 1.5, so all of the surplus juts out
        // in front as the balcony.
        at.Block(panels, new(0, -thick / 2, -1.5f), new(wide + thick * 2, thick, deep + 3))
            .Block(panels, new(0, high + thick / 2, 0), new(wide + thick * 2, thick, deep));
        at.Block(panels, new(0, high / 2, deep / 2 + thick / 2), new(wide + thick * 2, high, thick));
        foreach (int side in (int[])[-1, 1])
        {
            // Each front piece covers 1.6 to 5.5 from the middle, which leaves a doorway 3.2 wide.
            at.Block(panels, new(side * (wide + thick) / 2, high / 2, 0), new(thick, high, deep))
                .Block(panels, new(side * (wide / 4 + .8f), high / 2, -deep / 2), new(wide / 2 - 1.6f, high, .2f));
            at.Block(Stuffs.Iron, new(side * (wide / 2 - .5f), -Upstairs / 2, -deep / 2 - 2), new(.4f, Upstairs, .4f))
                .Block(Stuffs.Iron, new(side * (wide / 2 - .5f), -Upstairs / 2, deep / 2 - 1), new(.4f, Upstairs, .4f));
            at.At(side * (wide / 4 + 1), 0, -deep / 2 - 2.9f).Railing(Stuffs.Iron, wide / 2 - 2, .95f);
        }
        // Fills the doorway from the ceiling down to 3.8, the height that stays open.
        at.Block(panels, new(0, high - 1.6f, -deep / 2), new(3.2f, 3.2f, .2f));
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Glow(new Color(.6f, .85f, 1) * 4), new(side * 3, high - .03f, 1), new(.1f, .06f, 2));
        at.Put(new("Light") { Position = new(0, high - 1, 1), Parts = [new Light { Color = new(.6f, .85f, 1), Intensity = 5, Range = 13 }] });

        // Both marks are relative to the middle of the room: top comes to the ceiling, bottom to
        // .1 below the floor.
        SceneObject inside = new("Inside") { Position = new(0, high / 2, 0) }, top = new("Top") { Position = new(0, high / 2, 0) },
            bottom = new("Bottom") { Position = new(0, -high / 2 - .1f, 0) };
        zeroGravityRoomSystem room = new()
        {
            roomHasZeroGravity = true, gravityDirectionTransform = inside.Transform, charactersTagList = ["Player", "enemy"],
            highestPointPoisition = top.Transform, lowestPointPosition = bottom.Transform,
        };
        // A mixed list of child objects and components: the marks become children, and the rest is
        // cast to Component, so nothing else may stand in it.
        foreach (EngineObject part in (EngineObject[])[top, bottom, room, new BoxCollider { IsTrigger = true, Size = new(wide, high, deep) },
            new Gatekeeper { eventOnEntered = { room.checkObjectToAdd }, eventOnLeft = { room.checkObjectToRemove } }])
            if (part is SceneObject mark) inside.Add(mark);
            else inside.Add((Component)part);
        // The corners go round the outline in order; swapping two would make its sides cross.
        foreach (var (x, z) in ((float, float)[])[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            SceneObject corner = new("Corner") { Position = new(x * wide / 2, 0, z * deep / 2) };
            inside.Add(corner);
            room.roomPointsList.Add(corner.Transform);
        }
        at.Put(inside);

        for (int i = 0; i < 9; i++)
        {
            // Three columns by i % 3 and three layers by i / 3, at about 1.2, 3.3 and 5.4, each
            // shifted by luck. Columns are 3 apart and the shift is up to 1 either way, which
            // keeps the loads inside the walls.
            var spot = at.At((i % 3 - 1) * 3 + at.Luck(-1, 1, i), 1.2f + i / 3 * 2.1f + at.Luck(-.4f, .4f, i + 20), at.Luck(-2.5f, 4, i + 40))
                .Turned(at.Luck(0, 360, i), at.Luck(0, 360, i + 60), 0);
            // Entered in the room's list by hand, since they start inside.
            room.objectsInsideList.Add(spot.Loose(i % 3 == 0 ? Stuffs.Steel : Stuffs.Crate, default, new(.4f + i % 3 * .15f), 8));
        }
    }

    static void Lamp(this Site at) => at.Tube(Stuffs.Iron, default, new(0, .9f, 0), .03f, .03f, 6).Ball(Stuffs.Glow(Lamps.Flame * 4), new(0, 1, 0), new(.2f),
        10).Put(new("Lamp") { Position = new(0, 1, 0), Parts = [new Light { Color = Lamps.Flame, Intensity = 3, Range = 8 }] });

    /// <summary>Somebody who always goes on.</summary>
    static SceneObject Walker(Creature who, Vector3 place, float heading)
    {
        playerController legs = new() { usedByAI = true };
        var character = CharacterTemplate.Make(who.Name, who, legs);
        character.Tag = "enemy";
        // Comes after Make, because it needs the playerComponentsManager of the finished
        // character. The tag set before is among those the weightless room lists.
        WallWalking.GiveGravity(character.Get<playerComponentsManager>());
        character.Add(new Onward());
        // The pose is local, so place and heading count from the Site that takes the character in.
        character.Transform.SetLocalPose(place, Quaternion.Euler(0, heading, 0));
        return character;
    }
}

/// <summary>Walks ahead for ever.</summary>
public class Onward : Behaviour
{
    readonly AINavMeshMoveInfo wish = new();

    protected override void OnFrame()
    {
        // Ahead is read from the body in each frame, so the way bends with it as gravity turns it
        // round drum or planet.
        wish.moveInput = Transform.Forward * .5f;
        Get<playerController>().Move(wish);
    }
}

/// <summary>Turns about its own Z axis, with all that stands on it.</summary>
public class Revolving : Behaviour
{
    /// <summary>A second.</summary>
    public float degrees;

    protected override void OnPhysicsStep()
    {
        var body = Get<Body>();
        // The step is multiplied on the right, which makes Z the body's own axis. Normalizing
        // keeps rounding errors from adding up over many steps. At 8 degrees a second, a full turn
        // takes 45 seconds.
        body.MoveRotation(Quaternion.Normalize(body.Rotation * Quaternion.About(Vector3.UnitZ, degrees * Time.FrameTime)));
    }
}
