/*
 * Plays a person who turns into a hound and back and compares what he can do before, during and
 * after. The constructor puts one player with the hound's shape and close combat on a floor and
 * lets him settle; the tests then steer him through Goes, switch him through Turn and read his
 * capsule, animator, camera and flags. Simulated time passes only while a test runs the scene, so
 * changes and movements need a wait before they are checked. The last two tests place him or a
 * hand-built creature elsewhere, at x = 20 and x = 10.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody becomes a hound and himself again, whatever happens to him in between.</summary>
public class OtherBodyTests : SceneTest
{
    readonly playerController who;
    readonly playerComponentsManager hub;
    customCharacterControllerManager Bodies => hub.mainCustomCharacterControllerManager;

    public OtherBodyTests()
    {
        // The box is 1 high and centred at -.5, so its top lies at height 0, which the checks on
        // his height rely on.
        Add(new("Floor") { Layer = 0, Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(80, 1, 80) }] });
        var player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: [new HoundShape(), new CloseCombat()]));
        who = player.GetBelow<playerController>();
        hub = who.Get<playerComponentsManager>();
        Run(.3f);
    }

    /// <summary>
    /// Returns the straight line between start and end, so a curved way counts for less. The stick
    /// is let go but no time passes afterwards: he may still be moving on return, which is why some
    /// tests run another second before they turn or measure again.
    /// </summary>
    float Goes(float seconds)
    {
        var from = who.Transform.Position;
        who.playerInput.overrideInputValues(0, 1, true);
        Run(seconds);
        who.playerInput.overrideInputValues(0, 0, true);
        return Vector3.Distance(from, who.Transform.Position);
    }

    /// <summary>
    /// The same call leads into the shape and out of it, so its effect depends on the shape he has
    /// now. Tests must keep count of their turns.
    /// </summary>
    void Turn()
    {
        Bodies.toggleCustomCharacterController("Hound");
        Run(.3f);
    }

    [Fact]
    public void A_hound_runs_faster_fits_under_more_bites_and_is_himself_afterwards()
    {
        // Both values are taken before the first change and serve as the measure for everything
        // after it.
        float asMan = Goes(2), tall = who.capsule.Height;
        Run(1);
        Turn();
        // The tail bone can be found only if the animator has taken on the hound's skeleton, so
        // this proves more than a smaller capsule would.
        Assert.True(who.capsule.Height < 1 && who.animator.GetBone("Tail 1") != null);
        Assert.False(who.characterMeshGameObject is { Active: true });
        float asHound = Goes(2);
        // If he went 6 metres as a man, the hound has to go between 7.2 and 14 in the same two
        // seconds.
        Assert.InRange(asHound, asMan * 1.2f, 14);
        Assert.InRange(who.Transform.Position.Y, -.1f, .1f);

        Run(1);
        Turn();
        // Compared without tolerance: the old height has to be put back as it was, not measured
        // anew.
        Assert.Equal(tall, who.capsule.Height);
        Assert.True(who.animator.Skeleton.IsHuman && who.useRootMotionActive && !who.customCharacterControllerActive);
        Assert.InRange(Goes(2), asMan * .9f, asMan * 1.1f);
    }

    [Fact]
    public void What_stands_before_him_is_bitten_and_struck_once_he_is_himself_again()
    {
        Add(Controls.Manager(Capability.With(new HoundShape(), new CloseCombat())));
        // 1.3 metres ahead is within reach of both the bite and the blow, and he is not moved
        // between the two rounds.
        var victim = Add(StandIn.Make(Survivor.Creature, who.Transform.Position + who.Transform.Forward * 1.3f)).Get<health>();
        foreach (bool isHound in (bool[])[true, false])
        {
            // The first round turns him into a hound and the second turns him back. Asking for the
            // present shape first keeps the toggle from going the wrong way.
            if (isHound != Bodies.customCharacterControllerActive) Turn();
            // Read anew in each round, so the blow has to hurt by itself and cannot pass on the
            // damage of the bite.
            float before = victim.healthAmount;
            Tap(KeyCode.Mouse0);
            Run(1.5f);
            Assert.True(victim.healthAmount < before - 3, $"hound: {isHound}");
            Run(1);
        }
    }

    [Fact]
    public void Whoever_looked_out_of_his_own_eyes_sees_the_hound_and_does_so_again_afterwards()
    {
        var view = hub.mainPlayerCamera;
        view.changeCameraToThirdOrFirstView();
        Run(.3f);
        Assert.True(view.fullBodyAwarenessActive);
        Turn();
        // The hound is seen from outside although the man had looked through his own eyes; the
        // view he had is expected back only after the second turn.
        Assert.False(view.fullBodyAwarenessActive || view.isFirstPersonActive());
        Assert.InRange(Goes(1), 1, 8);

        // through the hound's own
        view.changeCameraToThirdOrFirstView();
        Assert.InRange(Goes(1), 1, 8);
        // Brings the hound back to the outside view before he changes, so the first person view
        // checked below is the man's own, restored.
        view.changeCameraToThirdOrFirstView();
        Turn();
        Assert.True(view.fullBodyAwarenessActive);
        Assert.InRange(Goes(1), 1, 8);
    }

    [Fact]
    public void Whoever_dies_as_a_hound_falls_as_one_and_gets_up()
    {
        // Prepares him to get up again after death, which the wait for isDead further down depends
        // on.
        Yard.Revive(who.SceneObject);
        Turn();
        hub.mainHealth.killCharacter();
        Run(1);
        // limp limbs keep their shape
        Bodies.toggleCustomCharacterController("Hound");
        // The toggle just before has to be without effect on a dead hound; otherwise he would be a
        // man here and the later Turn would make him a hound again.
        Assert.True(Bodies.isCustomCharacterControllerActive());
        RunUntil(() => !who.isDead, 14);
        Run(3);
        Assert.InRange(Goes(1), 1, 8);
        Turn();
        Assert.False(Bodies.isCustomCharacterControllerActive());
        Assert.InRange(Goes(1), 1, 8);
    }

    [Fact]
    public void Whoever_crouches_runs_as_a_hound_and_crouches_where_he_changes_back_under_something_low()
    {
        who.inputCrouch();
        Run(.5f);
        Assert.True(who.crouching);
        Turn();
        Assert.InRange(Goes(1), 2, 8);

        // The slab is 1 thick and centred 1.7 above his feet, so its underside is at 1.2: room for
        // the hound, whose capsule is under 1 high, but not for a standing man.
        var low = Add(new("Low")
        {
            Layer = 0, Position = who.Transform.Position + new Vector3(0, 1.7f, 0), Parts = [new BoxCollider { Size = new(6, 1, 6) }]
        });
        Run(.2f);
        Turn();
        // Nobody pressed crouch again. Changing back under the slab has to leave him crouching by
        // itself, or his capsule would stick in it.
        Assert.True(who.crouching && who.capsule.Height < 1.3f);
        // The slab goes first, since he can stand up only where there is room above him.
        low.Destroy();
        Run(.1f);
        who.inputCrouch();
        Run(.3f);
        Assert.False(who.crouching);
        Assert.InRange(Goes(1), 1, 8);
    }

    [Fact]
    public void A_hound_gets_away_sideways_and_his_animator_knows_each_time_that_he_stands()
    {
        Turn();
        who.activateStrafeMode();
        Assert.InRange(Goes(1), 1.5f, 8);
        who.deactivateStrafeMode();
        Turn();
        // Swapped while he is a man, so that the next turn takes up this controller, which has the
        // parameter "State" that the check below reads.
        Bodies.characterControllerStateInfoList[0].customCharacterController.originalAnimatorController =
            new() { Parameters = { "State" }, Layers = Lurcher.Beast.States.Layers };
        Turn();
        Assert.Equal(1, who.animator.GetFloat("State"));
    }

    [Fact]
    public void Plates_on_both_sides_of_a_low_gap_make_him_fit_through_it()
    {
        Site site = new();
        new HoundShape().Corner.Build(site.At(20, 0, 0));
        foreach (var part in site.Finish()) Add(part);
        who.Transform.Position = new(20, 0, -.5f);
        Run(.3f);
        // The stick stays pushed forwards to the end of the test, so he also walks on after he is
        // set down at the second place.
        who.playerInput.overrideInputValues(0, 1, true);
        RunUntil(() => who.customCharacterControllerActive, 3);
        RunUntil(() => who.Transform.Position.Z > 7, 4);
        // the way to the ball leads past the other one
        Assert.True(who.customCharacterControllerActive);
        // Sets him down beside the first way, where walking on has to give him his own shape back
        // within two seconds.
        who.Transform.Position = new(17.8f, 0, 4.5f);
        RunUntil(() => !who.customCharacterControllerActive, 2);
    }

    [Fact]
    public void A_creature_goes_where_it_is_steered_and_leans_with_the_hill()
    {
        var kind = Lurcher.Beast;
        SceneObject model = new("Model");
        customCharacterControllerSystem body = new()
        {
            originalAnimatorController = kind.States, originalAvatar = kind.Skeleton, characterPivotTransform = model.Transform, useRootMotion = false,
            rotateCharacterModelToSurfaceEnabled = true, surfaceRotationLayermask = 1, setCapsuleColliderValues = true, capsuleColliderHeight = .9f,
            capsuleColliderRadius = .25f, capsuleColliderCenter = new(0, .45f, 0), capsuleColliderDirection = (int)Axis.Y,
        };
        Animator animator = new() { Machine = kind.States, Skeleton = kind.Skeleton, Root = model.Transform };
        // The capsule starts at a man's 1.8 metres; the body's settings ask for .9, so the height
        // checked later shows that they were applied.
        QorvelCharacterController creature = new()
        {
            mainRigidbody = new() { Mass = 60, Locks = Locks.Rotation }, capsule = new() { Height = 1.8f, Radius = .25f, Center = new(0, .9f, 0) },
            animator = animator, mainCustomCharacterControllerBase = body, layer = 1, rayDistance = 1.08f, useRootMotionActive = false,
            noRootWalkMovementSpeed = 2, noRootRunMovementSpeed = 4,
        };
        creature.mainCollider = creature.capsule;
        var beast = Add(new("Creature")
        {
            Layer = GameLayers.Characters, Position = new(10, 0, 0),
            Parts = [creature.mainRigidbody, creature.capsule, animator, creature, body, model]
        });
        // The top of the box passes through the pivot and rises by 20 degrees. Its near edge lies
        // about 1 metre before z = 8, so at z = 10 he is well on the slope.
        Add(new("Hill")
        {
            Position = new(10, -.02f, 8), Angles = new(-20, 0, 0), Parts = [new BoxCollider { Center = new(0, -.5f, 4), Size = new(8, 1, 10) }]
        });
        Run(.5f);
        // Hands the body its owner; right afterwards the creature has to count as changed and have
        // the lower capsule.
        body.setPlayerControllerTransform(beast.Transform);
        Assert.Equal((true, .9f), (creature.customCharacterControllerActive, creature.capsule.Height));

        creature.setCustomAxisValues(new(0, 1));
        RunUntil(() => beast.Transform.Position.Z > 10, 8);
        // Angles run from 0 to 360, so a lean of -20 degrees reads as 340, with 5 degrees allowed
        // either way.
        Assert.InRange(model.Transform.LocalAngles.X, 335, 345);
        creature.setCustomAxisValues(default);
        Run(1);
        // Taken a second after the steering ended, so only sliding down the slope is measured, not
        // the last steps.
        var rests = beast.Transform.Position;
        Run(1);
        Assert.InRange(Vector3.Distance(rests, beast.Transform.Position), 0, .05f);
    }
}
