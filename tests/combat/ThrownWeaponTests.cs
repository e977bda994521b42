/*
 * Checks a weapon that is thrown, sticks in what it hits and comes back when called, with all the
 * ways this can be cut short. The constructor wires a character and puts an axe in the hand, so
 * each test starts armed, with a target straight ahead. Throw, StickInTarget and CallBack are the
 * steps the tests are built from, and throwing and calling back use the same input. Thrown state
 * is kept by the attack system, the throw system, the controller and the axe, and the long test
 * demands that they agree at the end.
 */
namespace HollowHunt.Tests;

public class ThrownWeaponTests : SceneTest
{
    /// <summary>
    /// Off the middle, so that an axe left at the character's own origin isn't taken for one in the
    /// hand.
    /// </summary>
    readonly SceneObject hand = new("Hand") { Position = new(.3f, 0, .3f) };
    readonly health life = new();
    readonly grabObjects hands = new() { grabObjectsEnabled = true, ableToGrabTags = ["box"] };
    readonly grabbedObjectMeleeAttackSystem arms = new()
    {
        useThrowReturnMeleeWeaponSystemEnabled = true, grabbedWeaponInfoList = [new() { Name = "Axe", setNewMovementID = true, movementIDUsed = 5 }]
    };
    /// <summary>
    /// Both names are needed: the axe is the weapon under test, and the club is taken up in its
    /// place in one case.
    /// </summary>
    readonly meleeWeaponsGrabbedManager carries = new()
    {
        meleeWeaponsGrabbedManagerActive = true, storeEachGrabbedWeapon = true, meleeWeaponPrefabInfoList = [new() { Name = "Axe" }, new() { Name = "Club" }]
    };
    readonly meleeCombatThrowReturnWeaponSystem throws = new()
    {
        throwObjectsForceMode = ForceMode.Impulse, throwObjectsLayerToCheck = 1, disableDropObjectWhenThrownOrReturning = true
    };
    readonly playerController legs;
    /// <summary>
    /// The front face is at 8 - .5 = 7.5, where the axe has to stick. The body is kinematic, so the
    /// hit doesn't push it away.
    /// </summary>
    readonly SceneObject target = new("Target") { Position = new(0, 0, 8), Parts = [new Body { IsKinematic = true }, new BoxCollider { Size = new(4, 4, 1) }] };
    readonly grabPhysicalObjectMeleeAttackSystem axe;

    public ThrownWeaponTests()
    {
        Add(KitCharacter.Make("Ada", others: [life, hands, arms, carries, throws, new CapsuleCollider()]));
        var body = arms.SceneObject;
        legs = body.Get<playerController>();
        (legs.Enabled, legs.playerOnGround) = (false, true);
        body.Add(hand);
        (hands.playerControllerManager, hands.mainGrabbedObjectMeleeAttackSystem) = (legs, arms);
        arms.mainPlayerController = legs;
        arms.mainGrabObjects = hands;
        arms.mainHealth = life;
        arms.mainMeleeWeaponsGrabbedManager = carries;
        arms.playerControllerGameObject = body;
        (arms.rightHandMountPoint, arms.mainMeleeCombatThrowReturnWeaponSystem) = (hand.Transform, throws);
        carries.mainGrabObjects = hands;
        carries.mainGrabbedObjectMeleeAttackSystem = arms;
        carries.playerGameObject = body;
        throws.mainGrabbedObjectMeleeAttackSystem = arms;
        throws.mainPlayerController = legs;
        throws.mainGrabObjects = hands;
        throws.playerControllerGameObject = body;
        // This link makes a death let go of the weapon; without it the cases with a dead owner
        // would not reach the hands.
        life.deadFuncionCall.Add(hands.checkToDropObjectOnDeath);
        Add(target);
        axe = Make("Axe");
        hands.grabPhysicalObjectExternally(axe.SceneObject);
        Run(.3f);
    }

    static grabPhysicalObjectMeleeAttackSystem Make(string name)
    {
        grabPhysicalObjectSystem carried = new()
        {
            useMeleeAttackSystem = true, IKSystemEnabled = false, rightHandPosition = new SceneObject("Grip").Transform
        };
        // Keeps the things it has met in a list, which matters for hurting somebody with two
        // colliders only once.
        hitCombat edge = new() { layerMask = 1, storeDetectedObjectOnList = true };
        SceneObject spins = new("Spins") { edge, new BoxCollider { IsTrigger = true, Enabled = false, Size = new(.1f) } };
        // The assignment links both components in one step: the carried object gets the weapon
        // here, and the weapon gets the carried object in its initializer. The delays of .1 leave
        // a moment in which the throw has begun but the axe is still in the hand.
        grabPhysicalObjectMeleeAttackSystem weapon = carried.mainGrabPhysicalObjectMeleeAttackSystem = new()
        {
            weaponName = name, weaponInfoName = name, mainHitCombat = edge, mainGrabPhysicalObjectSystem = carried, objectRotationPoint = spins.Transform,
            raycastCheckTransfrom = spins.Transform, canThrowObject = true, canReturnObject = true, throwSpeed = 15, maxTimeOnAirIfNoSurfaceFound = 1,
            delayToThrowObject = .1f, delayToReturnObject = .1f, capsuleCastRadius = .1f, capsuleCastDistance = .2f, returnSpeed = 10,
            resetObjectRotationSpeed = 10, useSplineForReturn = false, damageOnSurfaceDetectedOnThrow = 30, applyDamageOnObjectReturnPath = false,
        };
        return Add(new SceneObject(name) { Tag = "box", Parts = [new Body(), carried, weapon, spins, carried.rightHandPosition.SceneObject] })
            .Get<grabPhysicalObjectMeleeAttackSystem>();
    }

    void Throw()
    {
        arms.inputThrowOrReturnObject();
        // Checked right after the button: the throw counts as begun, and grabbing is paused,
        // before the axe has left the hand.
        Assert.True(arms.objectThrown && hands.grabObjectsInputPaused);
    }

    void StickInTarget()
    {
        Throw();
        // Both flags are needed, the surface found and the journey over, before the axe has its
        // final parent.
        RunUntil(() => throws.surfaceDetected && !throws.objectThrownTravellingToTarget, 1);
        Assert.Equal(target.Transform, axe.Transform.Parent);
        Assert.InRange(axe.Transform.Position.Z, 7.4f, 7.6f);
    }

    /// <summary>
    /// The button that throws also calls back, so this works only while the weapon is out.
    /// </summary>
    void CallBack()
    {
        arms.inputThrowOrReturnObject();
        RunUntil(() => !arms.objectThrown, 3);
    }

    [Theory]
    [InlineData("called back", true), InlineData("called back from a moving target", true), InlineData("called back after its target was destroyed", true),
        InlineData("thrown into the air", true)]
    [InlineData("interrupted before it has left the hand", true), InlineData("interrupted while the arm swings", true),
        InlineData("owner switched off while it flies", true), InlineData("put away and drawn", true)]
    [InlineData("owner dead while he throws", false), InlineData("owner dead while it flies", false), InlineData("owner dead while it sticks", false),
        InlineData("owner dead while it comes back", false)]
    [InlineData("another thing taken", false), InlineData("put away while it is thrown", false)]
    public void However_a_throw_ends_nobody_stays_paused_and_there_is_one_weapon(string how, bool inHand)
    {
        // Removed at once and not at the end of the frame, so the throw below finds nothing to
        // hit.
        if (how == "thrown into the air") target.DestroyNow();
        // The words of the case choose how it starts: with "back" or "drawn" in it, or "sticks" at
        // its end, the axe is in the target first, otherwise it has only just been thrown.
        // Rewording a case can change its start.
        if (how.EndsWith("sticks") || how.Contains("back") || how.Contains("drawn")) StickInTarget();
        else Throw();

        void Die() => life.killByButton();
        switch (how)
        {
            case "called back from a moving target":
                target.Transform.Position += new Vector3(5, 1, 0);
                // The axe hangs on the target and has to move along with it, from about 0 to about
                // 5.
                Assert.InRange(axe.Transform.Position.X, 4, 6);
                break;
            case "called back after its target was destroyed":
                target.Destroy();
                Run(.2f);
                // The axe was a child of what was destroyed. It has to survive and fall freely, or
                // there would be nothing left to call back.
                Assert.True(axe != null && axe.SceneObject.ActiveInScene && !axe.Get<Body>().IsKinematic);
                break;
            // More than the 1 second it may stay in the air without finding a surface.
            case "thrown into the air": Run(1.5f); break;
            case "interrupted before it has left the hand": throws.cancelThrowObject(); break;
            case "interrupted while the arm swings":
                // Half of the delay of .1, so the arm is swinging and the axe hasn't left yet.
                Run(.05f);
                arms.disableCurrentAttackInProcess();
                Assert.False(arms.objectThrown);
                break;
            case "owner switched off while it flies":
                Run(.2f);
                arms.SceneObject.Active = false;
                Run(.2f);
                arms.SceneObject.Active = true;
                break;
            case "put away and drawn":
                carries.checkToKeepWeapon();
                Run(.3f);
                carries.checkIfDrawWeapon();
                break;
            case "put away while it is thrown": carries.keepWeapon(carries.currentWeaponIndex); break;
            case "owner dead while he throws": Die(); break;
            case "owner dead while it flies":
                Run(.3f);
                // Shows that it is really on its way, so the death falls in the flight and not in
                // the swing.
                Assert.True(axe.Transform.Position.Z > 1);
                Die();
                break;
            case "owner dead while it sticks": Die(); break;
            case "owner dead while it comes back":
                arms.inputThrowOrReturnObject();
                Run(.3f);
                Assert.True(throws.returningThrownObject);
                Die();
                break;
            case "another thing taken": hands.grabPhysicalObjectExternally(Make("Club").SceneObject); break;
        }
        // Some cases have already ended the throw, and some may have the axe on its way back.
        // Pressing the button then would start a new throw or disturb the return.
        if (inHand && arms.objectThrown && !throws.returningThrownObject) CallBack();
        Run(1);

        // "In the hand" means all of this at once: carried, current, child of the hand and at its
        // exact place. Where inHand is false, at least one of them must fail.
        Assert.Equal(inHand,
            arms.carryingObject && arms.currentMeleeWeapon == axe && axe.Transform.Parent == hand.Transform && axe.Transform.LocalPosition.Length() < .01f);
        // Counts inactive ones too, so a second axe made on drawing or storing would be found even
        // if it can't be seen.
        Assert.Single(Scenes.FindAll<grabPhysicalObjectMeleeAttackSystem>(inactiveToo: true), weapon => weapon.weaponName == "Axe");
        Assert.False(arms.objectThrown || throws.objectThrown || throws.returningThrownObject || throws.objectThrownTravellingToTarget
            || legs.playerMeleeWeaponThrown || axe.objectThrown);
        Assert.False(hands.grabObjectsInputPaused || arms.meleeAttackInputPaused || arms.blockInputPaused);
        // The flight switches collisions and turns the inner object; both have to be as at the
        // start, or the next throw would begin crooked.
        Assert.True(axe.Get<Body>().Collides && Quaternion.Angle(axe.objectRotationPoint.LocalRotation, Quaternion.Identity) < .1f);
        // A second throw finds leftovers that no flag shows.
        if (inHand) StickInTargetAgain(how);
    }

    void StickInTargetAgain(string how)
    {
        // Two cases destroy the target, and a destroyed object compares equal to null although the
        // field is never set again.
        if (target == null) return;

        // One case has moved it aside; here it goes back into the line of the throw.
        target.Transform.Position = new(0, 0, 8);
        Run(.1f);
        StickInTarget();
    }

    [Fact]
    public void It_hurts_whom_it_hits_once_and_sticks_in_him_until_it_is_called()
    {
        health other = new();
        var ben = KitCharacter.Make("Ben", true, other, new CapsuleCollider { Radius = .4f }, new Body { IsKinematic = true });
        Add(ben);
        ben.GetBelow<playerController>().Enabled = false;
        // A second collider that leads to the same health. The axe can touch both body and head,
        // and it may count once: 100 - 30 = 70 and not 40.
        other.SceneObject.Add(new SceneObject("Head")
        {
            Position = new(0, .8f, 0),
            Parts = [new SphereCollider { Radius = .4f }, new characterDamageReceiver { healthManager = other, character = other.SceneObject }]
        });
        other.Transform.Position = new(0, 0, 4);
        Run(.1f);
        Throw();
        Run(1);
        Assert.Equal(70, other.healthAmount);
        Assert.True(axe.Transform.IsBelow(other.Transform));
        CallBack();
        // The way back must not hurt him either, as applyDamageOnObjectReturnPath is off.
        Assert.Equal(70, other.healthAmount);

        // the dead don't hold it
        Throw();
        // Less than the 30 of a hit, so this throw kills. The axe must not hang on the dead and
        // falls freely.
        other.healthAmount = 20;
        Run(1);
        Assert.True(other.dead && arms.surfaceDetectedIsDead && axe.Transform.Parent == null && !axe.Get<Body>().IsKinematic);
    }

    [Fact]
    public void Speeds_of_zero_bring_it_back_at_once()
    {
        StickInTarget();
        // With speeds and delay at 0 a journey worked out from distance and speed would never end,
        // or would divide by zero. The axe has to be in the hand within .1 seconds.
        axe.returnSpeed = axe.resetObjectRotationSpeed = axe.delayToReturnObject = 0;
        arms.inputThrowOrReturnObject();
        Run(.1f);
        Assert.True(!arms.objectThrown && axe.Transform.Parent == hand.Transform);
    }

    /// <summary>Holds the button until two have been chosen.</summary>
    List<health> ThrowAtTwo()
    {
        axe.holdToThrowObjectEnabled = axe.locateObjectstToTrackOnHoldEnabled = true;
        axe.layerToLocateObjectsToTrack = 1;
        axe.maxRaycastDistanceToLocateObjectToTrack = 20;
        axe.delayToThrowObject = .05f;
        List<health> struck = [];
        foreach (float x in (float[])[-3, 3])
        {
            health one = new();
            struck.Add(one);
            Add(new SceneObject("Post") { Position = new(x, 0, 5), Parts = [one, new CapsuleCollider()] });
        }
        Run(.1f);
        arms.inputPressDownThrowObject();
        Assert.True(arms.meleeAttackInputPaused);
        // Long enough to count as holding the button; the last test shows that .1 seconds is a
        // short press.
        Run(.6f);
        foreach (var one in struck)
        {
            // He stands at the origin, so a post's position is also the direction to it. Each gets
            // .1 seconds in view to be chosen.
            arms.Transform.Rotation = Quaternion.Look(one.Transform.Position);
            Run(.1f);
        }
        arms.inputPressUpThrowObject();
        // The pause of the attack input lasts from press to release, whatever becomes of the
        // throw.
        Assert.False(arms.meleeAttackInputPaused);
        return struck;
    }

    [Fact]
    public void Whoever_calls_it_back_on_its_way_to_somebody_chosen_has_chosen_nobody()
    {
        (axe.canReturnWeaponIfNoSurfaceFound, axe.followObjectOnThrowMeleeWeaponSpeed) = (true, 2);
        var struck = ThrowAtTwo();
        // At a speed of 2 the axe covers about 2 units in this second, while the posts are nearly
        // 6 away, so it is called back before it reaches one.
        Run(1);
        CallBack();
        arms.Transform.Rotation = Quaternion.Identity;
        Run(.1f);
        // Facing ahead again, a plain throw has to reach the target. Choices left over from before
        // would lead the axe to the posts, which must keep their full 100.
        StickInTarget();
        Assert.All(struck, one => Assert.Equal(100, one.healthAmount));
    }

    [Fact]
    public void A_sharp_one_flies_on_through_whom_it_cuts()
    {
        sliceSystem blade = throws.mainSliceSystem = new() { targetToDamageLayer = Layers.Everything, playerGameObject = arms.SceneObject };
        arms.SceneObject.Add(blade);
        axe.useCutOnThrowObject = true;
        axe.cutOverlapBoxSize = new(.3f, .05f, .3f);
        axe.cutPositionTransform = axe.objectRotationPoint;
        axe.mainHitCombat.layerMask = Layers.Everything;
        throws.throwObjectsLayerToCheck = Layers.Everything;
        // Its top is at -1.7 + .5 = -1.2, where the victim's feet are, so the axe passes well
        // above his feet.
        Add(new("Floor") { Position = new(0, -1.7f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        var victim = StandIn.Make(Survivor.Creature, new(0, -1.2f, 4));
        Cuttable.Give(victim);
        Add(victim);
        Run(.3f);
        // The victim stands at 4, in the line of the throw, and the axe still has to arrive at
        // 7.5.
        StickInTarget();
        Assert.True(victim.Get<health>().dead);
    }

    [Fact]
    public void Whoever_holds_the_button_chooses_whom_it_visits_one_after_the_other()
    {
        var struck = ThrowAtTwo();
        // Nobody calls the axe: after the second post it comes home by itself. One hit each leaves
        // 70.
        RunUntil(() => !arms.objectThrown, 4);
        Assert.All(struck, one => Assert.Equal(70, one.healthAmount));

        // a short press throws; the button is let go after the weapon has come back: nothing flies
        arms.inputPressDownThrowObject();
        Run(.1f);
        arms.inputPressUpThrowObject();
        Run(1.5f);
        // Calls the axe back with the button kept down until it has arrived. The release then
        // finds it in the hand and must neither throw it nor leave an input paused.
        arms.inputPressDownThrowObject();
        RunUntil(() => !arms.objectThrown, 3);
        arms.inputPressUpThrowObject();
        Assert.False(arms.objectThrown || arms.meleeAttackInputPaused || arms.blockInputPaused);
    }

    [Fact]
    public void What_no_edge_goes_into_throws_it_back()
    {
        target.Add(new meleeAttackSurfaceInfo { setAttachMeleeWeaponOnSurfaceValue = true });
        Throw();
        Run(1);
        // It bounced off in front of the face at 7.5 and fell, since there is no floor. The
        // surface still counts as found, so the axe can be called back from where it is.
        Assert.True(throws.surfaceDetected && axe.Transform.Parent == null && axe.Transform.Position is { Y: < -.5f, Z: < 7.5f });
        CallBack();
        Assert.Equal(hand.Transform, axe.Transform.Parent);
    }

    [Fact]
    public void Shots_of_a_weapon_change_their_owners_stance_only_as_long_as_they_last()
    {
        List<string> heard = [];
        simpleWeaponSystem Shooter(string name)
        {
            // an empty one, which only tells of its button
            simpleWeaponSystem made = new()
            {
                Enabled = false, weaponSettings = { weaponWithAbility = true, useDownButton = true, useUpButton = true, weaponUsesAmmo = true, clipSize = 0 }
            };
            made.weaponSettings.downButtonAction.AddListener(() => heard.Add(name));
            Add(new SceneObject(name) { made });
            return made;
        }
        simpleWeaponSystem fire = Shooter("Fire"), ice = Shooter("Ice");
        meleeWeaponRangeAttacksManager shots = new()
        {
            mainGrabbedObjectMeleeAttackSystem = arms, mainPlayerController = legs,
            rangeWeaponSystemInfoList =
            [
                new() { rangeWeaponID = 1, mainSimpleWeaponSystem = fire, useStrafeMode = true, strafeIDUsed = 4, setNewCrouchID = true, crouchIDUsed = 6 },
                new() { rangeWeaponID = 2, mainSimpleWeaponSystem = ice }
            ],
        };
        arms.SceneObject.Add(shots);
        axe.SceneObject.Add(new meleeWeaponRangeAttacksSystem { rangeWeaponInfoList = [new() { rangeWeaponID = 1 }, new() { rangeWeaponID = 2 }] });
        object Stance() => (legs.currentStrafeID, legs.currentCrouchID, legs.lookAlwaysInCameraDirection, legs.playerIsAiming);
        var before = Stance();

        shots.fireCurrentRangeWeapon();
        // The manager hasn't been switched on yet, so a shot must do nothing.
        Assert.Empty(heard);
        shots.setMeleeWeaponRangeAttackManagerActiveState(true);
        shots.fireCurrentRangeWeapon();
        shots.fireCurrentRangeWeaponByAttackRangeID(2);
        // Choosing by ID changes the weapon in use: the one fired before is switched off.
        Assert.True(ice.Enabled && !fire.Enabled);
        // No entry has the ID 3, so the call must pass without a shot or an error.
        shots.fireCurrentRangeWeaponByAttackRangeID(3);
        Assert.Equal(["Fire", "Ice"], heard);

        shots.startFireCurrentRangeWeaponByAttackRangeID(1);
        shots.startFireCurrentRangeWeapon();
        Assert.Equal((4, 6, true), (legs.currentStrafeID, legs.currentCrouchID, legs.playerIsAiming));
        // Switched off in the middle of firing, it has to end the shot itself and give back the
        // stance; no release of the button will follow.
        shots.setMeleeWeaponRangeAttackManagerActiveState(false);
        Assert.Equal(before, Stance());
        Assert.False(fire.Enabled || ice.Enabled || shots.firingCurrentSimpleWeaponSystem);
    }
}
