/*
 * Checks what a cut does to bodies and things, how a trap cuts, and how the player's careful
 * cutting mode and weapon offsets behave. The first two tests put the shared blade on a character
 * through Cutter() and trigger it directly, without waiting for an animation. The trap has a
 * slicer of its own, which works through a trigger collider. The last two tests build the scene of
 * CutsAtWork.Recipe and reach its parts through playerComponentsManager, so they need some running
 * time before the weapon or the mode is there.
 */
namespace HollowHunt.Tests;

public class CuttingTests : SceneTest
{
    /// <summary>
    /// The box size counts from the centre to each side: 1 in depth reaches from z 0 to z 2 around
    /// an edge at z 1, and .05 in height makes a thin slice at 1.3.
    /// </summary>
    readonly sliceSystem blade = new()
    {
        targetToDamageLayer = Layers.Everything, cutOverlapBoxSize = new(1, .05f, 1), activateDamageOnSlice = true, damageAmountToApplyOnSlice = 30,
        applyForcesOnObjectsDetected = true, addForceMultiplier = 3, forceMode = ForceMode.Impulse
    };

    /// <summary>
    /// One metre thick with its centre at -.5, so its top is at 0.
    /// </summary>
    public CuttingTests() => Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });

    /// <summary>Cuts at the height of a chest, between itself and two metres ahead.</summary>
    SceneObject Cutter()
    {
        SceneObject edge = new("Edge") { Position = new(0, 1.3f, 1) };
        blade.cutPositionTransform = blade.cutDirectionTransform = edge.Transform;
        var who = Add(new SceneObject("Cutter") { new CapsuleCollider { Center = Vector3.Up }, new health { healthAmount = 100 }, blade, edge });
        // The slice begins inside his own capsule. Naming him as the blade's owner goes with the
        // later check that he keeps his 100 health.
        blade.playerGameObject = who;
        return who;
    }

    static SceneObject Victim(Vector3 place)
    {
        var victim = StandIn.Make(Survivor.Creature, place);
        // Without this he could come back by himself, and the test couldn't tell that from getting
        // up when asked.
        victim.Get<health>().resurrectAfterDelayEnabled = false;
        Cuttable.Give(victim);
        return Add(victim);
    }

    [Fact]
    public void Who_can_be_cut_dies_of_it_and_shows_it_where_the_blade_was()
    {
        var who = Cutter();
        var victim = Victim(new(0, 0, 1));
        Run(.3f);
        List<string> shown = [];
        foreach (var skin in victim.GetAllBelow<surfaceToSlice>())
        {
            // Each skin reports the name of its parent, so the list tells which part of the body
            // was cut.
            skin.useEventOnCut = true;
            skin.eventOnCut.AddListener(() => shown.Add(skin.Transform.Parent?.Name ?? ""));
        }
        blade.activateCut();
        // Death, ragdoll and the cut flag are there as soon as the call returns; no frame has run
        // since.
        Assert.True(victim.Get<health>().dead && victim.Get<ragdollActivator>().isRagdollActive() && blade.objectsDetectedOnLastSlice);
        // At 1.3 metres the thin slice meets the chest and no other skin.
        Assert.Equal([Skeleton.NameOf(Bone.Chest)], shown);
        Assert.Equal(100, who.Get<health>().healthAmount);

        // whoever is brought back gets up
        victim.Get<ragdollActivator>().setcheckToGetUpState();
        // Getting up also ends his death, both in health and in the controller, although the
        // delayed return is off.
        Run(4);
        Assert.False(victim.Get<health>().dead || victim.Get<playerController>().isDead);
    }

    [Fact]
    public void What_stays_whole_is_hurt_and_pushed_once_and_counts_as_no_cut()
    {
        Cutter();
        // Without gravity they stay at the height of the blade until they are pushed.
        SceneObject Thing(float z, params Component[] more) => Add(new SceneObject("Thing")
        {
            Position = new(0, 1.3f, z),
            Parts = [new Body { UseGravity = false }, new BoxCollider { Size = new(.2f) }, new health { healthAmount = 100 }, .. more]
        });
        // The plain one has two colliders in the slice and must still be hurt once. The last two
        // differ in one flag, which spares the second of them from ordinary damage.
        SceneObject plain = Thing(.3f, new BoxCollider { Size = new(.1f, .3f, .1f) }), wooden = Thing(.8f, new surfaceToSlice()),
            hard = Thing(1.3f, new surfaceToSlice { cutSurfaceEnabled = false }),
            proof = Thing(1.8f, new surfaceToSlice { cutSurfaceEnabled = false, ignoreRegularDamageIfCutSurfaceNotEnabled = true });

        blade.activateCut();
        // One cut takes 30 from 100; the proof one loses nothing.
        Assert.Equal([70f, 70, 70, 100], new[] { plain, wooden, hard, proof }.Select(thing => thing.Get<health>().healthAmount));
        Run(.1f);
        // The push shows as speed along X after time has run. Things whose surface can't be cut
        // are hurt at most, not pushed.
        Assert.Equal([true, true, false, false], new[] { plain, wooden, hard, proof }.Select(thing => thing.Get<Body>().Velocity.X > 1));
        Assert.False(blade.objectsDetectedOnLastSlice);
        // Five colliders, but four things. Reading the list also empties it, so the second read
        // finds nothing.
        Assert.Equal(4, blade.getLastCollidersListDetected().Distinct().Count());
        Assert.Empty(blade.getLastCollidersListDetected());

        // another place holds for one cut
        SceneObject far = Add(new SceneObject("Far") { Position = new(0, 1, 20) });
        // Moves the next cut twenty metres away, so the plain thing stays at 70. The cut after
        // that is back at the edge and takes it to 40.
        blade.setCustomCutTransformValues(new(1), far.Transform, null, null, null, null);
        blade.activateCutExternally();
        Assert.Equal(70, plain.Get<health>().healthAmount);
        blade.activateCut();
        Assert.Equal(40, plain.Get<health>().healthAmount);
    }

    [Fact]
    public void A_blade_in_a_trap_cuts_who_comes_into_it_and_rests_a_moment_later()
    {
        BoxCollider reach = new() { IsTrigger = true, Enabled = false, Size = new(1, 3, 1) };
        sliceObject trap = new() { targetToDamageLayer = Layers.Everything, triggerCollider = reach };
        Add(new SceneObject("Trap") { Position = new(0, 1.2f, 0), Parts = [reach, trap, new Body { IsKinematic = true }] });
        // He stands in the trap from the start, so switching it on has to catch somebody who is
        // already inside.
        var victim = Victim(new(0, 0, 0));
        Run(.2f);
        Assert.False(victim.Get<health>().dead);

        trap.setSliceActiveState(true);
        Run(.2f);
        Assert.True(victim.Get<health>().dead);
        Run(3);
        // Nobody switches the trap off: it rests by itself within these three seconds, and its
        // collider goes off with it.
        Assert.False(trap.sliceActive || reach.Enabled);
    }

    [Theory, InlineData("key"), InlineData("death"), InlineData("fall"), InlineData("menu"), InlineData("pause"), InlineData("weapon gone"),
        InlineData("switched off")]
    public void Careful_cuts_end_with_everything_as_it_was(string how)
    {
        foreach (var part in CutsAtWork.Recipe.Build(null)) Add(part);
        var who = Scenes.Find<playerComponentsManager>();
        var fights = who.mainGrabbedObjectMeleeAttackSystem;
        var mode = who.Get<cuttingModeSystem>();
        var view = who.mainPlayerCamera;
        // The scene enters the cutting mode by itself within this time.
        Run(2.3f);
        Assert.True(fights.cuttingModeActive && mode.cuttingModeActive && !view.cameraCanRotate && mode.cuttingPanelGameObject.Active);
        Assert.Equal(mode.bulletTimeScale, Time.Scale);

        if (how == "key") fights.inputEnableOrDisableCuttingMode();
        else if (how == "death") applyDamage.killCharacter(who.SceneObject);
        else if (how == "fall") applyDamage.pushCharacterWithoutForce(who.SceneObject);
        else if (how == "menu") who.mainPlayerController.setUsingSubMenuState(true);
        else if (how == "pause") who.mainPauseManager.pause();
        else if (how == "weapon gone") fights.dropMeleeWeaponsExternally();
        else fights.setCuttingModeEnabledState(false);
        // Two frames are enough for the mode to end, whichever way it was stopped.
        RunFrame();
        RunFrame();
        Assert.False(fights.cuttingModeActive || mode.cuttingModeActive || mode.cuttingPanelGameObject.Active || mode.cuttingInProcess);
        // The same call pauses and resumes. Time has to run again before its scale can be expected
        // to be 1.
        if (how == "pause") who.mainPauseManager.pause();
        RunFrame();
        Assert.Equal(1, Time.Scale);
        Assert.True(view.cameraCanRotate);
        Assert.False(who.Get<Animator>().GetBool("Action Active Upper Body"));
    }

    [Fact]
    public void What_was_shifted_in_the_hand_is_held_so_by_all_of_its_kind()
    {
        foreach (var part in CutsAtWork.Recipe.Build(null)) Add(part);
        var who = Scenes.Find<playerComponentsManager>();
        var (fights, carries) = (who.mainGrabbedObjectMeleeAttackSystem, who.mainMeleeWeaponsGrabbedManager);
        meleeWeaponTransformInfoSystem places = new()
        {
            mainGrabbedObjectMeleeAttackSystem = fights, mainMeleeWeaponsGrabbedManager = carries, mainMeleeWeaponHandTransformData = new(),
            mainMeleeWeaponMeshTransformData = new()
        };
        who.SceneObject.Add(places);
        Run(1.6f);
        var weapon = fights.currentGrabbedObjectTransform;
        var before = weapon.LocalPosition;

        places.toggleEditWeaponTransformValuesIngameStateState();
        RunFrame();
        // The first frame of editing takes over the weapon's present place, so editing starts
        // without a jump.
        Assert.Equal(before, places.weaponPosition);
        places.weaponPosition += new Vector3(.1f, 0, 0);
        RunFrame();
        places.copyTransformValuesToBuffer();
        // Comes before pasting, so that the kinds are set to use reference values when the shifted
        // place is handed out.
        foreach (var kind in fights.grabbedWeaponInfoList) kind.useGrabbedWeaponReferenceValues = true;
        places.pasteTransformValuesToBuffer();
        // Unset places are left out, so this also proves that a single kind received the shift.
        Assert.Equal([before + new Vector3(.1f, 0, 0)],
            fights.grabbedWeaponInfoList.Select(kind => kind.grabbedWeaponReferenceValuesPosition).Where(place => place != default));

        places.cleanPositionsOnScriptable();
        Assert.Equal("", places.mainMeleeWeaponHandTransformData.meleeWeaponName);
    }
}
