namespace HollowHunt;

/// <summary>Whoever jumps beside a wall and runs on runs along it for a while, and can leap off to the other side.</summary>
sealed class WallRunning : WayAbout
{
    static readonly Material
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.6f, .4f, .3f), SecondColor = new(.42f, .3f, .24f), Size = .8f, Wear = .5f },
        worn = new() { Surface = SurfaceKind.Concrete, Color = new(.72f, .66f, .56f), Size = 1.4f, Wear = .9f };

    public override string Name => "Wall running";
    public override string Hint => "Jump beside it and run on; leap off it";
    public override Stretch Stretch => Stretch.WallRun;

    public override Moves Moves(Creature who) => new()
    {
        States =
        [
            new("Wall Running Right", Clips.WallRunRight) { Next = off }, new("Wall Running Left", Clips.WallRunLeft) { Next = off },
        ],
    };

    static readonly Transition[] off = [new("Airborne", .18f, "!Action Active", "!OnGround"), new("Grounded", .12f, "!Action Active")];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var (who, body) = (character.mainPlayerController, character.SceneObject);
        // the bones hang on it, so that all of him leans
        SceneObject middle = new("Middle of the body");
        var hips = who.animator.GetBone(Bone.Hips) ?? body.Transform.FindBelow(Skeleton.NameOf(Bone.Hips));
        body.Add(middle);
        hips.SetParent(middle.Transform, keepWorldPose: false);
        who.animator.Root = middle.Transform;

        var feet = character.Add(new WallSteps { animator = who.animator });
        feet.eventOnStep.Add(Dust);
        who.wallRunningEnabled = true;
        character.Add(new wallRunningSystem
        {
            behaviorName = Name, feet = feet, COM = middle.Transform, raycastLayermask = GameLayers.Ground, raycastDistance = .85f, ignoreRigidbodies = true,
            wallRunningSpeed = 5.6f, wallSprintSpeed = 6.6f, rotationOffsetOnCharacterCOM = 17, positionOffsetOnCharacterCOM = .12f, offsetAdjustmentSpeed = 9,
            useDownMovementOnWallRunning = true, delayDownMovementOnWallRunning = .9f, downMovementOnWallRunningAmount = .022f,
            useStopWallRunnigAfterDelay = true, stopWallRunningDelay = 2.2f, minAngleForObstaclesInFront = 50,
            wallRunningImpulseOnJump = new(3.4f, 4.2f, .6f),
            wallRunningStopMovemmentImpulse = new(1, .4f, 0), wallRunningEndOfSurfaceImpulse = new(.3f, 1.8f, 0),
            keepWeaponsOnWallRunning = true, drawWeaponsIfCarriedPreviously = true,
        });
    }

    static void Dust(Vector3 place) => Sprays.Fluff.Throw(2, place, Quaternion.Look(Vector3.Down));

    public override void Build(Site at)
    {
        // it begins right at the edge: between the two, whoever missed it would be stuck
        const float from = Trail.ToEdge, to = Trail.ToEdge + 8, away = .72f, thick = .4f, below = 1.5f, above = 4.2f;
        float length = to - from, middle = (from + to) / 2;
        // it stands on two pillars, and the plaster is worn where one runs
        at.Block(brick, new(-away - thick / 2, (above - below) / 2, middle), new(thick, above + below, length), Ground.Concrete)
            .Box(worn, new(-away - thick / 2, .75f, middle), new(thick + .012f, 1.1f, length - .5f));
        foreach (float z in (float[])[from + .5f, to - .5f])
            at.Block(brick, new(-away - thick / 2, (-below - Trail.OnChimney) / 2, z), new(thick, Trail.OnChimney - below, 1), Ground.Concrete);
    }
}
