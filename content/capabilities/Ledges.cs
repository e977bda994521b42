/*
 * Lets characters catch upper edges, hang, climb over and leap on, and builds a tower to practise
 * on. Moves ties movement numbers to animation states, and Give frees the hands under this
 * capability's name and adds a climbLedgeSystem that uses the same name and the same climbing
 * number. Build stacks cornices and a bar as holds, with a zone on the roof that has its own rules
 * for hanging. UpperEdge.Seconds sets both the climbing time and the point at which a climb begins
 * when the edge is already low.
 */
namespace HollowHunt;

/// <summary>Upper edges are caught in a jump or a fall. One hangs from them, goes along them, up over them, and leaps from one to the next.</summary>
sealed class Ledges : WayAbout
{
    static readonly Material
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .35f, .27f), SecondColor = new(.38f, .27f, .21f), Size = .9f, Wear = .5f },
        cornice = new() { Surface = SurfaceKind.Concrete, Color = new(.68f, .62f, .52f), Size = 1.2f, Wear = .6f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.55f, .42f, .28f), Wear = .4f };

    public override string Name => "Ledges";
    public override string Hint => "Jump at an edge; at a drop, a short step leads down";
    public override Stretch Stretch => Stretch.Ledges;

    /// <summary>
    /// Over enters Climbs Ledge partway, for edges at chest or knee height. It divides the seconds
    /// to skip by the clip's length, so .5 of a 2 second clip would start it at a quarter. The
    /// number 5654242 must equal climbLedgeActionID in Give, or the climb would run without its
    /// animation.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        FromAny =
        [
            On("Hold On Ledge", 5654240, .18f), On("Catches Edge", 5654241, .07f), On("Climbs Ledge", 5654242, .1f), On("Down Over Edge", 5654243, .12f),
            Over(5654244, UpperEdge.ToChest), Over(5654245, UpperEdge.ToKnees),
        ],
        States =
        [
            new("Hold On Ledge", Clips.FromAnEdge) { Next = Off }, new("Catches Edge", Clips.CatchesEdge) { Next = Off },
            new("Climbs Ledge", Clips.OverTheEdge) { SpeedBy = "Raw Vertical Action", Next = Off }, new("Down Over Edge", Clips.DownOverTheEdge) { Next = Off },
        ],
    };

    /// <summary>Over an edge that is lower already.</summary>
    static Transition Over(int movement, float since) =>
        new("Climbs Ledge", .12f, BodyParameter.IsHeld, BodyParameter.Is(movement)) { StartAt = since / UpperEdge.Seconds };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // The hands are freed under the same name that rulesForHands carries below; the two belong
        // together.
        FreeHands(character, Name);
        // The arrow is added to the player and also handed over as the icon for hanging down, so
        // it must be one and the same object.
        SceneObject wayDown = WayDown();
        player.Add(wayDown);
        // Both views take UpperEdge.Seconds to climb, so that the body arrives when the animation
        // ends. From the ground he must stand still to go down over an edge, unlike in the zone on
        // the tower.
        character.Add(new climbLedgeSystem
        {
            rulesForHands = Name, useHangFromLedgeIcon = true, hangFromLedgeIcon = wayDown, checkLedgeZoneDetectedByRaycast = true,
            climbLedgeActive = true, layerMaskToCheck = GameLayers.Ground, limbs = RockClimbing.Limbs(character), climbLedgeActionID = 5654242,
            climbLedgeRayForwardDistance = 1, climbLedgeRayDownDistance = .7f, minWaitToClimbAfterHoldOnLedge = .3f,
            timeToClimbLedgeThirdPerson = UpperEdge.Seconds, timeToClimbLedgeFirstPerson = UpperEdge.Seconds,
            climbIfSurfaceFoundBelowPlayer = true, raycastRadiusToCheckSurfaceBelowPlayer = .2f,
            canJumpWhenHoldLedge = true, checkMoveInputDirectionOnJump = true, jumpForceWhenHoldLedge = 5.4f, jumpForceWhenHoldLedgeOnOppositeDirection = 3.8f,
            canGrabToSurfaceOnAirInputEnabled = true, canGrabAnySurfaceOnAir = true, useGrabSurfaceAmountLimit = true, grabSurfaceAmountLimit = 3,
            checkForHangFromLedgeOnGround = true, checkForHangFromLedgeOnGroundRaycastDistance = .85f,
            onlyHangFromLedgeIfPlayerIsNotMoving = true,
        });
    }

    public override void Build(Site at)
    {
        // beside the terraces, from the ground: from cornice to cornice by leaps alone
        const float wide = 1.7f, high = Trail.OnLedges, deep = 4, first = 2.15f, apart = 1.3f;
        var tower = at.At(-4.1f, -Trail.OnWall, Trail.ToEdge);
        // The bricks stop .12 below the full height and the planks fill just that, so the roof
        // ends exactly at Trail.OnLedges and sounds of wood.
        tower.Block(brick, new(0, high / 2 - .06f, deep / 2), new(wide, high - .12f, deep))
            .Block(planks, new(0, high - .06f, deep / 2), new(wide, .12f, deep), Ground.Wood);
        // With half their thickness of .08 added, the cornices' tops lie at 2.23 and 4.83.
        tower.Block(cornice, new(0, first, -.06f), new(wide, .16f, .3f)).Block(cornice, new(0, first + 2 * apart, -.06f), new(wide, .16f, .3f));
        // whoever walks over its edge in a hurry is left hanging there
        tower.Put(new("Up there")
        {
            Position = new(0, high + .9f, deep / 2), Parts =
            [
                new BoxCollider { IsTrigger = true, Size = new(wide + .6f, 1.8f, deep + .6f) },
                new ledgeZoneSystem { climbLedgeForwardRayDistance = 1, climbLedgeDownRayDistance = .7f, onlyHangFromLedgeIfPlayerIsNotMoving = false }
            ]
        });
        // The same .08 puts the bar at 3.53, so the way up goes in equal leaps of 1.3. It hangs
        // .16 before the wall, and its .18 long holders end .02 inside the bricks.
        Bar(tower.At(0, first + apart + .08f, -.16f), .9f);
    }

    /// <summary>An arrow that points down.</summary>
    static SceneObject WayDown()
    {
        var light = Stuffs.Glow(new(1, .72f, .34f));
        Site own = new();
        // The shaft comes down to the origin and the two short strokes meet there, so the arrow's
        // position is that of its tip.
        own.Rod(light, new(0, .22f, 0), default, .014f);
        foreach (int side in (int[])[-1, 1]) own.Rod(light, new(side * .07f, .08f, 0), default, .014f);
        SceneObject arrow = new("Way down") { Active = false };
        arrow.Add(own.Finish());
        // The arrow is inactive already, so without inactiveToo the search would pass over its
        // renderers and they would keep their shadows.
        foreach (var renderer in arrow.GetAllBelow<MeshRenderer>(inactiveToo: true)) renderer.CastsShadows = false;
        return arrow;
    }

    /// <summary>Catches the hands of whoever leaps up to it.</summary>
    static void Bar(Site at, float wide)
    {
        at.Tube(Stuffs.Iron, new(-wide / 2, 0, 0), new(wide / 2, 0, 0), .022f, sides: 8);
        foreach (int side in (int[])[-1, 1]) at.Rod(Stuffs.Iron, new(side * wide / 2, 0, 0), new(side * wide / 2, 0, .18f), .04f);
        // Raised by the tube's radius, so the hands lie on top of the bar and not in its middle.
        SceneObject hands = new("Bar") { Position = new(0, .022f, 0) };
        // The trigger lies below and mostly before the bar, from .65 in front to .05 behind it,
        // where someone leaping up arrives. It hands over the transform of hands as the ledge.
        at.Put(new("Reach of the bar")
        {
            hands, new autoGrabLedgeTriggerSystem { ledgeTransform = hands.Transform },
            new BoxCollider { IsTrigger = true, Center = new(0, -.12f, -.3f), Size = new(wide, .2f, .7f) },
        });
    }
}
