/*
 * Lets a character swim and dive, limits his breath, and builds the pool. Give makes the
 * swimSystem and the oxygenSystem and hands both to SwimmersTrace, which switches the use of air
 * on and off as his head goes under and comes up; Drenched, KeptBreath and GoingDown are added
 * around them. The keys reach the swimmer through the character, and Moves supplies the animations
 * that the swimmer calls for by number.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Whoever comes where he can't stand swims, dives, and climbs out over an edge or up a beach.</summary>
sealed class Swimming : WayAbout
{
    /// <summary>
    /// Moves and the swimSystem must share these two numbers: the swimmer sets them as movementID
    /// and climbOutID, and the animation states are entered on them.
    /// </summary>
    const int InWater = 8632960, OutOfWater = 8632961;

    /// <summary>Metres from the ground around the pool down to its water.</summary>
    const float Below = .28f;

    static readonly Material tiles = new()
    {
        Surface = SurfaceKind.Tiles, Color = new(.52f, .72f, .74f), SecondColor = new(.35f, .5f, .53f), Size = .5f, Wear = .3f
    };

    public override string Name => "Swimming";
    public override string Hint => "Jump in; dive and look round";
    public override bool IsEverywhere => true;
    public override Stretch Stretch => Stretch.Pool;

    public override While During => While.Swimming;

    public override KeyAction[] Keys =>
    [
        new("Swim up, climb out", KeyCode.Space, joystickButtons.A)
        {
            Pressed = c => new() { { Of(c).inputMoveUp, true } }, Released = c => new() { { Of(c).inputMoveUp, false } }
        },
        new("Dive", KeyCode.C, joystickButtons.B)
        {
            Pressed = c => new() { { Of(c).inputMoveDown, true } }, Released = c => new() { { Of(c).inputMoveDown, false } }
        },
    ];

    /// <summary>
    /// The keys go through here, so the swimmer must be in its place on the character before they
    /// are bound. The cast throws if another kind of behaviour is there.
    /// </summary>
    static swimSystem Of(playerComponentsManager character) => (swimSystem)character.swimExternalControllerBehavior;

    /// <summary>
    /// Stands chooses the outer pose: 0 on the surface, 1 on the way up, 2 below, 3 on the way
    /// down. On the surface and below, the two action values then choose the direction. Straight
    /// ahead on the surface, Air Speed also blends from Swim at 1 to FrontCrawl at 2.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("In Water", InWater, .3f), On("Out Of Water", OutOfWater, .12f)],
        States =
        [
            new("In Water", new Blend(BodyParameter.Stands)
            {
                {
                    0, new Blend("Horizontal Action", "Vertical Action")
                    {
                        { 0, 0, Clips.TreadWater }, { 0, 1, new Blend("Air Speed") { { 1, Clips.Swim }, { 2, Clips.FrontCrawl } } },
                            { 0, -1, Clips.SwimBack },
                        { 1, 0, Clips.SwimRight }, { -1, 0, Clips.SwimLeft }
                    }
                },
                { 1, Clips.SwimUp },
                {
                    2, new Blend("Horizontal Action", "Vertical Action")
                    {
                        { 0, 0, Clips.FloatBelow }, { 0, 1, Clips.SwimBelow }, { 0, -1, Clips.BackBelow }, { 1, 0, Clips.RightBelow },
                            { -1, 0, Clips.LeftBelow }
                    }
                },
                { 3, Clips.SwimDown },
            }) { Softness = .1f, Next = Off },
            new("Out Of Water", Clips.OutOfWater) { Next = Off },
        ],
    };

    /// <summary>
    /// The order matters: the trace needs the finished swimmer and breath, and KeptBreath reads the
    /// full amount of air when it registers its stat.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        swimSystem swimmer = new()
        {
            behaviorName = Name, canBeActivatedIfOthersBehaviorsActive = true, listOfBehaviorToDisableOnActive = ["Jetpack", "Glider", "Flying"],
            movementID = InWater, climbOutID = OutOfWater, layerForGroundDetection = GameLayers.Ground,
            maxDistanceToWalkOnWater = 1.25f, wades = .45f, groundDetectionRaycastDistance = .8f, autoAdjustDistanceToSwimSurface = 1.52f,
            // 1.6 m/s, and 2.6 with all his strength
            swimForce = 300, swimTurboSpeed = 2, swimMoveUpSpeed = 300, swimMoveDownSpeed = 300, waterFriction = 1.9f, waterResistance = .5f,
            swimHorizontalSpeedMultiplier = .7f, diveHorizontalSpeedMultiplier = .7f, swimSpeedOnAimMultiplier = .5f,
            useMaxSpeedToMoveToSurfaceOnSwimEnabled = true, minSpeedToSetSwimOnSurfaceState = 5, maxSpeedToMoveToSurfaceOnSwimEnabled = 60,
            canJumpWhenSwimmingOnSurface = true, onlyClimbOnCloseSurfaces = true, allowJumpOnSwimIfNoCloseSurfaceToClimbFound = true,
            jumpForceOnSurface = 3.2f, maxClimbSurfaceHeight = .95f,
        };
        Teach(character, swimmer);

        // Same left edge and width as the bar of Stamina, but at 62 instead of 32, so the two
        // don't cover each other.
        var panel = LifeBar.Thin(Pane.At(Align.BottomLeft, 44, 62, 360, 6), air, out var bar);
        player.Add(new SceneObject("Breath") { new Canvas { Order = -1 }, panel });
        // for 35 s, and then for ten more
        oxygenSystem breath = new()
        {
            oxygenAmount = 35, oxygenUseRate = 1, closeToEmptyOxygenAmount = 9, refillOxygenRate = 12, timeToDisableOxygenObject = 1, oxygenSlider = bar,
            oxygenObject = panel, regularOxygenColor = air, closeToEmptyOxygenColor = Look.Ember, oxygenStateNameByDefault = SwimmersTrace.Air,
            oxygenStateInfoList = [new()
            {
                Name = SwimmersTrace.Air, damagePlayerOnOxygenEmptyRate = 1, damagePlayerOnOxygenEmptyAmount = 10, useOxygenSound = false
            }],
        };
        // One unit a second is used, so the bar changes colour after 26 s, with 9 left. At 12 a
        // second an empty breath is full again in about 3 s.
        character.Add(breath);
        // who has drowned has air again when he is back
        character.mainHealth.resurrectFunctionCall.Add(breath.refillOxygenDirectly);
        character.SceneObject.Add(new SwimmersTrace { swimmer = swimmer, air = breath, clothes = Drenched.Give(character) });
        // Of only makes the component and registers the stat; it has to be added here as well, or
        // its OnFrame would not run.
        character.SceneObject.Add(KeptBreath.Of(character, breath));
        GoingDown.Give(character);
    }

    static readonly Color air = new(.55f, .82f, .92f);

    public override void Build(Site at)
    {
        // the spot is on a terrace, and the pit lies below it
        const float middle = (Trail.PoolNear + Trail.PoolFar) / 2, wide = Trail.PoolRight - Trail.PoolLeft, length = Trail.PoolFar - Trail.PoolNear;
        var (spot, _) = Trail.Spot(Stretch.Pool);
        // Taking away the spot's own coordinates leads from the spot back to the zero of the
        // trail, and along z to the middle of the pool. All that follows is measured from there,
        // with y 0 as the height of the rim.
        var pit = at.Turned(-90).At(-spot.X, -spot.Y, middle - spot.Z);
        const float deep = Trail.PoolDeep;
        // The floor's top is exactly at -deep. The walls around it end .03 below the rim and stand
        // .02 into the basin, so they overlap the floor's edge and leave no slit.
        pit.Block(tiles, new(0, -deep - .2f, 0), new(wide, .4f, length));
        foreach (int side in (int[])[-1, 1])
            pit.Block(tiles, new(side * (wide / 2 + .1f), -deep / 2 - .03f, 0), new(.24f, deep, length))
                .Block(tiles, new(0, -deep / 2 - .03f, side * (length / 2 + .1f)), new(wide, deep, .24f));
        // One bottle for each value of side, at opposite corners: (5, 4) and (-5, -4), both on the
        // floor.
        foreach (int side in (int[])[-1, 1])
            pit.Put(Helpful.Touched(AirBottle.Thing, new oxygenPickup(), 15, "Enough to stay down a little longer.", new(side * 5, -deep, side * 4)));
        // The water begins .28 below the rim and is that much less deep than the pit, so it ends
        // at the floor. The walls rise .25 above it, well within the .95 that a swimmer can climb.
        Lake.Water(pit.At(0, -Below, 0), new(wide, deep - Below, length), clearness: 14, waves: .04f);
    }
}
