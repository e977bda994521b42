/*
 * Gives a character a grappling hook, from rope and claw to the mark that shows where it would
 * hold. Make builds and wires the parts; Connect takes the hook out of that ability and adds the
 * aiming targets. While the hook is at hand, HookMark.Find looks for a hold and leaves pull or
 * swing mode and the target set on the hook. RopeAbility turns a press into a throw or a release,
 * and the hook's events call RopeHand.Throw, LetGo and Refuse, which drive claw, rope, arm and
 * sounds.
 */
namespace HollowHunt;

/// <summary>A hook on a rope: from the ground it pulls one to where it holds, in the air one swings on it, and loose things come to one's hand.</summary>
sealed class Hooking : Capability
{
    /// <summary>"Action ID" while he is drawn.</summary>
    const int IsDrawn = 8632980;

    static readonly Material steel = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .57f, .6f), Metal = .8f, Shine = .6f };

    public override string Name => "Grappling hook";

    public static readonly Ability Ability = new("Grappling hook", new Sigil().Line((.55f, .75f), (-.05f, .05f)).Arc(-.3f, -.3f, .42f, 60, 300)
        .Line((-.09f, -.66f), (.2f, -.5f)).Line((-.09f, -.66f), (-.02f, -.32f)), Make)
    {
        Says = "Pulls you up, or lets you swing", Connect = Connect
    };

    /// <summary>
    /// The three states are entered by number while the body is held: IsDrawn is what Make hands to
    /// the hook as hookStartActionID, so both must stay the same. Each state leaves through off.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        FromAny =
        [
            new("Drawn", .1f, BodyParameter.IsHeld, BodyParameter.Is(IsDrawn)),
            new("Swings Down", .25f, BodyParameter.IsHeld, BodyParameter.Is(MovementNumber.SwingsDown)),
            new("Swings Up", .3f, BodyParameter.IsHeld, BodyParameter.Is(MovementNumber.SwingsUp)),
        ],
        States =
        [
            new("Drawn", Clips.OnHook) { Next = off }, new("Swings Down", Clips.SwingDown) { Next = off }, new("Swings Up", Clips.SwingUp) { Next = off },
        ],
    };

    /// <summary>
    /// In the air both conditions hold, since the second asks for IsFree alone. Keep the narrower
    /// one first.
    /// </summary>
    static readonly Transition[] off = [new("Airborne", .16f, BodyParameter.IsFree, "!OnGround"), new("Grounded", .2f, BodyParameter.IsFree)];

    static abilityInfo Make(playerComponentsManager character)
    {
        var (body, view) = (character.SceneObject, character.mainPlayerCamera);
        // The claw is what flies and is seen; origin sits on the right hand, so the rope's near
        // end follows the arm as it moves.
        SceneObject tip = Claw(), origin = new("Rope leaves here");
        body.Transform.FindBelow(Skeleton.NameOf(Bone.RightHand)).SceneObject.Add(origin);
        RopeHand rope = new()
        {
            animator = character.mainPlayerController.animator, claw = tip,
            effect = new()
            {
                Segments = 40, Speed = 1, SpiralSpeed = 9, Frequency = .35f, Magnitude = new(.32f, .32f), Strength = .12f, Gravity = -.5f,
                Curve = new((0, 0), (.25f, 1), (.5f, 0), (.75f, -1), (1, 0)), MagnitudeOverTime = new((0, 1), (.18f, .8f), (.5f, 0)),
                MagnitudeOverDistance = new((0, 0), (.3f, 1), (.8f, .8f), (1, 0)), GravityOverTime = new((0, 1), (.4f, 0)),
                GravityOverDistance = new((0, 0), (.5f, 1), (1, 0)),
                lineRenderer = new() { StartWidth = .013f, EndWidth = .022f, Material = new() { Color = new(.2f, .19f, .17f) } },
                lineRendererOriginPositionTransform = origin.Transform, lineRendererTargetPositionTransform = tip.Transform,
            },
        };
        HookMark mark = new();
        // The first half of the settings rules the pull and what is drawn to him, the second half
        // the swing. The events at the end tie the hook to rope and mark, so both must exist
        // before this.
        grapplingHookSystem hook = new()
        {
            behaviorName = "Grappling hook", canBeActivatedIfOthersBehaviorsActive = true, disableAllOthersBehaviorsOnActive = true,
            // who flies goes on flying
            checkExternalControllerStatesToIgnore = true, otherExternalControllerInfoList = [new() { Name = "Flying" }],
            layerToCheckSurfaces = Firearm.Targets, maxRaycastDistance = 42, hookSpeed = 95, grapplingHookTipTransform = new SceneObject("Hook").Transform,
            regularMovementSpeed = 15, increasedMovementSpeed = 24, airControlAmount = 7, inputMovementMultiplier = 3, minDistanceToAttract = 1.3f,
            ignoreBackWardsMovementOnHook = true, timeToStopHookIfStuck = .5f, minDistanceToCheckStuck = .4f,
            applySpeedOnHookStop = true, extraForceOnHookStopMultiplier = .35f, maxForceToApplyOnHookStop = 7,
            rotatePlayerTowardTargetDirection = true, rotatePlayerSpeed = 16, setAnimatorState = true, hookStartActionID = IsDrawn,
            regularAttractionForce = 13, increasedAttractionForce = 20, minDistanceToStopAttractObject = 1.7f,
            addUpForceForAttraction = true, upForceForAttraction = 3, addUpForceForAttractionDuration = .25f,

            gravityForceDown = 14, swingForceMode = ForceMode.Acceleration, airControlPrecisionRegularSpeed = 5, airControlPrecisionIncreasedSpeed = 7,
            swingDamper = 900, ropeSpeed = 3.5f, durationAutoPullOnThrowHookOnAir = 0, durationAutoPullOnThrowHookOnGround = .2f,
            hookPullForceOnAir = 0, hookPullForceOnGround = 0, raycastDistanceToCheckBelowPlayer = 1.7f, maxSwingSpeedClamp = 30,
            checkIfTooCloseToGroundToStopSwing = true, minDistanceToStopSwingOnGroundDetected = 1.15f, jumpOnSwingForceAmount = new(0, 5, 4),
            getClosestSurfaceIfNotFoundOnMainRaycast = true, swingClosestSurfaceAngleSearchRange = new(-20, 20), leastSteepness = 26,
            chainNextSwingIfInputHold = true, minTimeToKeepSwingBeforeNext = .55f,
            minWaitTimeToThrowNextSwing = .35f, probabilityToUseJumpOnSwingEnd = 0, stopSwingHoldChainIfNotSurfaceLocated = false,
            useEventsOnGrapplingHook = true, eventOnGrapplingHookActivate = { rope.Throw }, eventOnGrapplingHookDeactivate = { rope.LetGo },
            eventOnNothingInReach = { rope.Refuse, mark.Refuse },
        };
        // Hook and rope need each other: the hook's events already hold the rope's methods, and
        // the rope reads hook in each of them but Refuse. So this must be set before the first
        // throw.
        rope.hook = hook;
        body.Add(hook);
        body.Add(rope.effect);
        body.Add(rope);
        body.Add(new SceneObject("Rope") { rope.effect.lineRenderer });
        body.Add(rope.sings);
        // The ability and the mark point at each other too, so the mark gets its two fields once
        // both are made.
        RopeAbility ability = new() { hook = hook, mark = mark };
        (mark.ability, mark.hook) = (ability, hook);
        // The mark lives on an object of its own below the character, which is why its OnStart
        // searches upwards for playerComponentsManager.
        body.Add(new SceneObject("Where the hook would hold") { mark });
        body.Add(new SceneObject("Claw") { tip });
        return ability;
    }

    static void Connect(playerComponentsManager character, abilityInfo ability)
    {
        SceneObject marks = new("Points for hooks") { new Canvas { Order = -1 } };
        character.SceneObject.Add(marks);
        // The cast holds because Make returns a RopeAbility; another kind of ability here would
        // throw. The targets system must get the very hook that Make built, or the rings would be
        // offered to a hook that nobody throws.
        character.SceneObject.Add(new grapplingHookTargetsSystem
        {
            grapplingHookSystemList = [((RopeAbility)ability).hook], grapplingHookTargetIconsParent = marks.Transform, mostAside = .24f,
            checkObstaclesToGrapplingHookTargets = true, layerForThirdPerson = GameLayers.Ground, layerForFirstPerson = GameLayers.Ground,
            mainPlayerTeleportSystem = character.SceneObject.GetBelow<playerTeleportSystem>(),
            grapplingHookTargetIconPrefab = new("Point") { Active = false, Parts =
                [Pane.At(Align.Center, 46, 46), new Image { Color = new(.6f, .95f, 1, .8f), Radius = 99, Line = 3, TakesPointer = false }] },
        });
        RunUp.Give(character);
    }

    /// <summary>An iron ring that hangs here: whoever looks about there throws at it.</summary>
    public static void Point(Site at)
    {
        const float radius = .22f, near = 22;
        // Twelve short tubes close the ring: tube 0 runs from 0 to 30 degrees, tube 11 from 330
        // back to 360, where it meets the first.
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            var (nextSin, nextCos) = MathF.SinCos((i + 1) * MathF.Tau / 12);
            at.Tube(Stuffs.Glow(new Color(.4f, .8f, 1) * 1.5f), new(cos * radius, sin * radius, 0), new(nextCos * radius, nextSin * radius, 0), .03f, sides: 6);
        }
        // A solid plate fills the ring, .44 metres wide and .08 thick, so that there is something
        // to hit within the open circle.
        at.Solid(default, new(radius * 2, radius * 2, .08f), Ground.Metal);
        // The trigger is much larger than the ring: a character tagged Player is noticed within 22
        // metres of it, well inside the 42 that the hook's ray reaches.
        at.Put(new("Point for hooks")
        {
            new SphereCollider { IsTrigger = true, Radius = near },
            new grapplingHookTarget { layermaskToCheck = 1 << GameLayers.Characters, tagsToCheck = ["Player"] },
        });
    }

    /// <summary>Three hooks, and a ring for the rope.</summary>
    static SceneObject Claw()
    {
        // The claw is built along Z with its points forward, since RopeHand turns it with
        // Quaternion.Look along the rope. The ring for the rope sits at the back, at -.17.
        Site own = new();
        own.Tube(steel, new(0, 0, -.16f), new(0, 0, 0), .018f, .024f, 8).Ball(steel, new(0, 0, -.17f), new(.05f), 8);
        for (int i = 0; i < 3; i++)
        {
            // The arms stand at 0, 120 and 240 degrees. Each goes out and forward to (.07, .07),
            // then further out and back to (.13, .01), thinning from .014 to .003, which gives the
            // barb.
            var arm = own.Turned(roll: i * 120);
            arm.Tube(steel, default, new(0, .07f, .07f), .014f, sides: 6).Tube(steel, new(0, .07f, .07f), new(0, .13f, .01f), .014f, .003f, 6);
        }
        SceneObject claw = new("Claw") { own.Finish() };
        // Hidden until RopeHand.Throw turns it on; LetGo hides it again.
        claw.Active = false;
        return claw;
    }
}

/// <summary>One press throws the hook, the next one lets go; held in the air it takes one from rope to rope.</summary>
public class RopeAbility : abilityInfo
{
    public grapplingHookSystem hook;
    public HookMark mark;

    /// <summary>Seconds.</summary>
    const float Holds = .6f;

    /// <summary>
    /// When the last press came, against which useAbilityPressHold measures.
    /// </summary>
    float pressed;

    /// <summary>
    /// Press, hold and release are all asked for, because the swing from rope to rope starts on the
    /// hold and ends on the release.
    /// </summary>
    public RopeAbility() => useInputOnPressDown = useInputOnPressHold = useInputOnPressUp = true;

    public override void useAbilityPressDown()
    {
        pressed = Time.Now;
        // A hook that is out is let go, and the return keeps the same press from throwing a new
        // one.
        if (hook.grapplingHookActive)
        {
            hook.removeHook();
            return;
        }
        // Must come before the throw: the body gets the component that marks it as a thing to be
        // drawn, and the throw may then find it there.
        mark.TieLoose();
        hook.inputThrowGrapplingHook();
    }

    public override void useAbilityPressHold()
    {
        // Counts while he hangs in a swing and the hold is not yet set, so the call is made once
        // per hold. Pressed at 10.0 it comes just after 10.6; a shorter press leaves him on the
        // one rope.
        if (hook is { useSwingForcesActive: true, grapplingHookActive: true, swingHoldInputActive: false } && Time.Now > pressed + Holds)
            hook.inputSetSwingHoldInputActive(true);
    }

    public override void useAbilityPressUp() => hook.inputSetSwingHoldInputActive(false);
    /// <summary>
    /// Putting the ability away or switching it off must not leave him on the rope. If no hook is
    /// out, RopeHand.LetGo does nothing when called.
    /// </summary>
    public override void deactivateAbility() => hook.removeHook();
    public override void disableAbility() => hook.removeHook();
}

/// <summary>Shows where the hook would hold, as long as it is at hand.</summary>
public class HookMark : Behaviour
{
    public abilityInfo ability;
    public grapplingHookSystem hook;

    const int Sides = 20;
    /// <summary>The share of the picture's height and width within which it stays.</summary>
    const float Edge = .9f;
    /// <summary>Metres, and for each metre of distance.</summary>
    const float Least = .06f, Grows = .012f;

    /// <summary>Seconds for which it is seen that nothing would hold; metres; and kilograms that come to him.</summary>
    const float Refuses = .3f, Nearest = 3, Heaviest = 90;

    static readonly Color holds = new(.5f, .95f, 1, .85f), comes = new(1, .75f, .3f, .9f), refuses = new(1, .15f, .08f, .8f);

    /// <summary>
    /// Draw writes the points in place, so the array must keep the length Sides. Closed joins the
    /// last point to the first.
    /// </summary>
    readonly LineRenderer ring = new() { Closed = true, Points = new Vector3[Sides], Material = new(Shader.Glowing) { Color = new(1.6f, 1.6f, 1.6f) } };
    playerComponentsManager who;
    /// <summary>
    /// Minus infinity keeps the red mark away until the first refusal, as no sum with Refuses can
    /// come after the present.
    /// </summary>
    float refusedAt = float.NegativeInfinity;
    /// <summary>
    /// Set by Find and read by TieLoose at the next press. It keeps its last value in frames in
    /// which Find does not run.
    /// </summary>
    Body loose;

    Transform Eyes => who.mainPlayerController.mainCameraTransform;

    protected override void OnStart()
    {
        who = SceneObject.GetAbove<playerComponentsManager>();
        SceneObject.Add(ring);
    }

    protected override void OnAfterFrame()
    {
        // A character without mainOtherPowers passes this test as well, since the pattern rejects
        // just a powersModeActive that is false.
        bool isAtHand = ability.isCurrentAbility && who.mainOtherPowers is not { powersModeActive: false } && !hook.grapplingHookActive
            && who.mainPlayerController is { canMove: true, usedByAI: false };
        // The question mark takes the whole of isAtHand && Find as its condition. If there is no
        // hold, the red mark shows for .3 seconds after a refusal, 6 metres ahead. Draw returns
        // true, so its call also switches the ring on. The colour for coming goes by the body
        // being movable, not by its weight.
        ring.Enabled = isAtHand && Find(out var hold) ? Draw(hold.Point, hold.Normal, hold.Body is { IsKinematic: false } ? comes : holds)
            : refusedAt + Refuses > Time.Now && Draw(Eyes.Position + Eyes.Forward * 6, Eyes.Forward, refuses);
    }

    /// <summary>In the air he swings on what hangs over him; else he is pulled, or what is loose and light comes to him.</summary>
    bool Find(out Hit hold)
    {
        // The search starts from pull mode with no target, because the last frame may have left
        // either set and FindHold would then answer for them. What is set when Find returns stays
        // on the hook.
        hook.setUseSwingForcesActiveState(false);
        hook.setGrapplingHookTarget(null);
        bool found = hook.FindHold(out hold);
        // A body comes to him if it can move, weighs less than 90 and belongs to no character or
        // vehicle: 89.9 comes, 90 does not.
        bool isLoose = found && hold.Body is { IsKinematic: false, Mass: < Heaviest } && applyDamage.getCharacterOrVehicle(hold.SceneObject) == null;
        loose = isLoose ? hold.Body : null;
        // Loose things are settled here, before rings and swings are tried. What lies within 3
        // metres gives no mark.
        if (isLoose) return hold.Distance > Nearest;

        // a ring beside where he looks is what he means, but no thing
        hook.setGrapplingHookTarget(who.mainGrapplingHookTargetsSystem?.closestTarget);
        // With a ring as target the search is made again and replaces the first answer, even if it
        // now finds nothing.
        if (hook.currentGrapplingHookTarget != null) found = hook.FindHold(out hold);
        // On the ground or in flight he is pulled, and a hold within 3 metres is too near to be
        // worth it. In the air this limit does not apply to what follows.
        if (who.mainPlayerController is { playerOnGround: true } or { flyModeActive: true }) return found && hold.Distance > Nearest;

        hook.setUseSwingForcesActiveState(true);
        // The second answer goes into above, since an out parameter is overwritten even if nothing
        // is found, and hold is still needed for the fall back.
        if (hook.FindHold(out var above))
        {
            hold = above;
            return true;
        }
        // Nothing to swing on, so back to pull mode with the hold found before.
        hook.setUseSwingForcesActiveState(false);
        return found;
    }

    /// <summary>Before the throw: what he looks at comes to him, if it is loose.</summary>
    public void TieLoose()
    {
        // The component is added once: a body that was drawn before still has it and keeps it.
        if (loose != null && loose.Get<objectToAttractWithGrapplingHook>() == null)
            loose.SceneObject.Add(new objectToAttractWithGrapplingHook
            {
                mainRigidbody = loose, useReducedVelocityOnDisableAttract = true, maxReducedSpeed = .12f, reducedSpeedDuration = .25f,
                newSpeedAfterReducedDurationMultiplier = .1f,
            });
    }

    public void Refuse() => refusedAt = Time.Now;

    bool Draw(Vector3 place, Vector3 normal, Color color)
    {
        // what hangs out of sight is shown at the edge of the picture
        var seen = Eyes.ToLocalPoint(place);
        var eye = who.mainPlayerCamera.getMainCamera();
        // Half the height of the picture at that depth, less a tenth. With a view of 60 degrees
        // and 10 metres of depth: 10 * .577 * .9 = 5.2 metres, and 9.2 aside at 16:9.
        float high = seen.Z * MathF.Tan(eye.FieldOfView / 2 * Maths.Radians) * Edge, wide = high * eye.Aspect;
        if (seen.Z <= 0 || MathF.Abs(seen.Y) > high || MathF.Abs(seen.X) > wide)
        {
            if (seen.Z <= 0)
            {
                // Behind him the depth is zero or negative and gives no useful limits, so the
                // place is set to depth 1 and far too high. The clamp below brings it to the upper
                // edge, and X within half a metre to either side.
                seen = new(seen.X, 99, 1);
                high = MathF.Tan(eye.FieldOfView / 2 * Maths.Radians) * Edge;
                wide = .5f;
            }
            // Clamped to the edge and moved to 6 metres along that direction, facing him. From
            // there on it is drawn like a near mark.
            place = Eyes.ToWorldPoint(new Vector3(Math.Clamp(seen.X, -wide, wide), Math.Clamp(seen.Y, -high, high), seen.Z).Normalized * 6);
            normal = -Eyes.Forward;
        }
        // The ring grows with distance so that it does not shrink away: .18 metres at 10 metres,
        // .56 at 42.
        float far = Vector3.Distance(place, Eyes.Position), radius = Least + far * Grows;
        var turn = Quaternion.Look(normal);
        for (int i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            // The points lie 3 centimetres off the surface, otherwise ring and wall would fight
            // for the same depth.
            ring.Points[i] = place + normal * .03f + (turn.Right * cos + turn.Up * sin) * radius;
        }
        ring.StartWidth = ring.EndWidth = radius * .18f;
        ring.StartColor = ring.EndColor = color;
        return true;
    }
}

/// <summary>The hand on the rope, the claw at its end, and what is heard of both.</summary>
public class RopeHand : OnAnimatorIKComponent
{
    public Animator animator;
    public IKSystem IKManager;
    public grapplingHookSystem hook;
    public grapplingHookEffect effect;
    public SceneObject claw;

    /// <summary>Metres from the shoulder to the wrist, and seconds in which the arm is taken and given back.</summary>
    const float Arm = .53f, Takes = .1f;

    /// <summary>
    /// Where a sound takes i, the number shifts noise and pitch so that throws do not sound alike:
    /// the panel in catches is struck at 2100, 2270, 2440 and 2610.
    /// </summary>
    static readonly Sound
        bumps = Blows.Soft("swinging body", 62, 1),
        thrown = new("hook is thrown", 4, i => Wave.Noise(.4f, 310 + i).Band(t => 900 + 2600 * t, 1.4f).Shape(t => MathF.Min(t * 30, 1) * MathF.Exp(-t * 9))
            .With(Knocks.Panel.Struck(3100 + 160 * i, i + 3, .05f), .35f).Loud(-21).Samples),
        catches = new("hook catches", 4, i => Knocks.Panel.Struck(2100 + 170 * i, i + 9, .16f).With(Wave.Tone(.3f, 1240 + 60 * i).Struck(.06f), .4f)
            .With(Wave.Noise(.3f, 320 + i).Low(700).Struck(.05f), .8f).Loud(-18).Samples),
        loosens = new("hook lets go", 3, i => Wave.Noise(.3f, 330 + i).Band(t => 3200 - 5200 * t, 2).Struck(.06f)
            .With(Knocks.Panel.Struck(2700 + 200 * i, i + 5, .06f), .4f).Loud(-23).Samples),
        nothing = new("hook finds nothing", 2, i => Wave.Noise(.16f, 340 + i).Low(500).Struck(.03f)
            .With(Wave.Tone(.16f, 170).Struck(.04f), .6f).Loud(-25).Samples),
        singing = new("rope sings", () => Wave.Noise(3, 350).Band(520, 5).With(Treads.Creak(3, 46, 380, 4), .35f).Seamless(.5f).Loud(-22).Samples);

    /// <summary>
    /// Runs silently from the throw on; OnAfterFrame raises the volume once the hook has caught.
    /// </summary>
    public readonly SoundSource sings = new() { Sound = singing, Loop = true, Volume = 0, FarDistance = 20 };

    /// <summary>Metres a second down from which he rolls when he comes off a rope, and seconds before the ground in which he gets ready.</summary>
    const float Hard = 7, Ready = .2f;
    /// <summary>Seconds: whoever swings about knows how to fall, and no leap counts for more.</summary>
    const float Longest = 1.2f;

    /// <summary>
    /// How far the arm has gone over to the rope, from 0 to 1.
    /// </summary>
    float weight;
    /// <summary>
    /// holds lasts from Throw to LetGo, caught begins when the hook stops flying, and comesOff
    /// lasts from LetGo until he lands, rolls or throws again.
    /// </summary>
    bool holds, caught, comesOff;
    Vector3 before;

    public void Throw()
    {
        holds = true;
        caught = false;
        updateIKEnabled = true;
        // The rope has to arrive with the hook: 19 metres at a speed of 95 take .2 seconds, so
        // DistanceSpeed is 5. The least flight of .03 seconds prevents a division by zero at no
        // distance.
        float flight = Vector3.Distance(Transform.Position, hook.HookPoint) / hook.hookSpeed;
        effect.DistanceSpeed = 1 / MathF.Max(flight, .03f);
        effect.DoGrapple(hook.HookPoint);
        claw.Active = true;
        IKManager?.setTemporalOnAnimatorIKComponent(this, true);
        IKManager?.setGrabbingHandState(2, isRightHand: true);
        Sounds.PlayAt(thrown, Transform.Position + Transform.Up * 1.5f);
        sings.Play();
    }

    public void LetGo()
    {
        // The hook can be removed with no rope out, as when the ability is put away; without this
        // the sound of letting go would play then.
        if (!holds) return;

        (holds, comesOff) = (false, true);
        claw.Active = false;
        effect.deactivateGrapplingHookEffect();
        IKManager?.setGrabbingHandState(0, isRightHand: true);
        sings.Stop();
        // Nothing is heard if he is let go because his object leaves the scene.
        if (SceneObject.ActiveInScene) Sounds.PlayAt(loosens, Transform.Position + Transform.Up * 1.5f);
    }

    // nobody who swings about is hurt by the first step after it
    protected override void OnFrame()
    {
        var who = hook.mainPlayerController;
        // Ends on the ground or with a new rope, so an ordinary leap later is not softened.
        comesOff &= !holds && !who.playerOnGround;
        if (!comesOff) return;

        // Moves the start of the fall forward to at most 1.2 seconds ago: begun at 5.0, it counts
        // from 8.8 when it is 10.0.
        who.lastTimeFalling = MathF.Max(who.lastTimeFalling, Time.Now - Longest);
        float falls = -who.getVerticalSpeed();
        // The ray is as long as the way he falls in .2 seconds: at 10 metres a second the ground
        // must be within 2 metres. Below 7 he lands without a roll.
        if (falls < Hard || !Physics.Ray(Transform.Position, -Transform.Up, falls * Ready, GameLayers.Ground, triggers: false)) return;

        // Cleared first, so that one fall asks for one roll. The swing hold goes too, lest a key
        // still held carry him to the next rope.
        comesOff = false;
        hook.inputSetSwingHoldInputActive(false);
        Get<rollOnLandingSystem>()?.inputActivateRollOnLanding();
    }

    public void Refuse() => Sounds.PlayAt(nothing, Transform.Position + Transform.Up * 1.5f);

    protected override void OnAfterFrame()
    {
        if (!holds) return;

        // Make ties the rope to the claw; from the first frame of a throw its far end follows the
        // hook's tip instead, and the claw follows the rope's last point.
        effect.lineRendererTargetPositionTransform = hook.grapplingHookTipTransform;
        var points = effect.lineRenderer.Points;
        if (points.Length > 1)
        {
            var way = points[^1] - effect.lineRendererOriginPositionTransform.Position;
            // Too near the hand the way has no steady direction to look along, so the claw keeps
            // its pose.
            if (way.Length() > .1f) claw.Transform.SetPose(points[^1], Quaternion.Look(way));
        }
        // The first frame in which the hook no longer flies: caught keeps the sound and the dust
        // to one per throw.
        if (!caught && !hook.HookFlies)
        {
            caught = true;
            Sounds.PlayAt(catches, hook.HookPoint, farDistance: 60);
            Sprays.Dust.Throw(5, hook.HookPoint, Quaternion.Look(Transform.Position - hook.HookPoint));
        }
        float speed = hook.mainPlayerController.mainRigidbody.Velocity.Length();
        // At 11 metres a second half as loud and at a pitch of 1.02; full from 22 on.
        sings.Volume = caught ? Math.Clamp(speed / 22, 0, 1) : 0;
        sings.Pitch = .8f + speed / 50;
    }

    /// <summary>He swings into something: his feet take it.</summary>
    protected override void OnContactEnter(Contact contact)
    {
        // The force of the blow is the change of velocity since the last physics step, so sliding
        // along a wall at speed stays silent. A change of 7 gives half volume, 7 motes of dust and
        // a shake of .5.
        float speed = Vector3.Distance(before, hook.mainPlayerController.mainRigidbody.Velocity);
        if (!holds || speed < 5) return;

        Sounds.PlayAt(bumps, contact.Point, Math.Clamp(speed / 14, .3f, 1));
        Sprays.Dust.Throw((int)speed, contact.Point, Quaternion.Look(Transform.Position + Transform.Up - contact.Point));
        hook.mainPlayerController.headBobManager?.setExternalShakeStateByName("Fall", speed / 14);
    }

    protected override void OnPhysicsStep() => before = hook.mainPlayerController.mainRigidbody.Velocity;

    public override void updateOnAnimatorIKState()
    {
        // A full change takes .1 seconds: five frames of .02 seconds, .2 each.
        weight = Maths.MoveTowards(weight, holds ? 1 : 0, Time.FrameTime / Takes);
        // Once the arm is wholly given back, the component takes itself out. LetGo leaves it in so
        // that the arm can still ease down.
        if (weight == 0 && !holds)
        {
            IKManager?.removeThisTemporalOnAnimatorIKComponentIfIsCurrent(this);
            return;
        }
        var shoulder = animator.GetBone(Bone.RightUpperArm).Position;
        // The cross product gives a direction square to both rope and body side, from which fist
        // and elbow are turned.
        Vector3 rope = (hook.HookPoint - shoulder).Normalized, aside = Transform.Right, ahead = Vector3.Cross(aside, rope).Normalized;
        float eased = Maths.SmoothStep(weight);
        animator.SetIkPositionWeight(LimbGoal.RightHand, eased);
        animator.SetIkRotationWeight(LimbGoal.RightHand, eased);
        // The hand goes on the line from shoulder to hook, .53 metres out, so the arm seems to
        // hang from the rope.
        animator.SetIkPosition(LimbGoal.RightHand, shoulder + rope * Arm);
        // the fist lies round it, with the thumb to the hook
        animator.SetIkRotation(LimbGoal.RightHand, Quaternion.Look(ahead * .8f - aside * .5f + rope * .3f, aside * .8f + ahead * .6f));
        animator.SetIkHintPositionWeight(LimbHint.RightElbow, eased * .7f);
        // The elbow is drawn outward and a little down, which keeps it from bending through the
        // chest.
        animator.SetIkHintPosition(LimbHint.RightElbow, shoulder + rope * .25f + aside * .4f - Transform.Up * .2f);
    }
}
