/*
 * Tries what a laboratory scene does to a player's body and gear: a visor, a lent arm, a wasp that
 * flies with him, and a seeker. The constructor loads the scene and finds the player; the tests
 * then steer him with small scripts of places, looks, keys and waits. Results are read from the
 * components themselves, from bone heights and from bone scales.
 */
namespace HollowHunt.Tests;

/// <summary>Whatever somebody does to his body there, he gets it back.</summary>
public class LaboratoryTests : SceneTest
{
    readonly SceneObject player;

    /// <summary>
    /// xUnit makes a new instance for each test, so each starts in a freshly loaded scene. The
    /// build list is static and would otherwise still hold the scenes of earlier tests.
    /// </summary>
    public LaboratoryTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Experiments.Recipe);
        Scenes.Load(0);
        Run(.6f);
        player = Scenes.Find<GuidedTour>().SceneObject;
    }

    [Fact]
    public void The_visor_reads_out_what_one_looks_at_and_goes_off_with_its_bearer()
    {
        var visor = player.Get<scannerSystem>();
        Play("at -7.2 0 7.6 270\nkey End\nwait .6\nlook -9 1.2 7.6\nwait 2");
        Assert.Equal((true, "SCAN COMPLETED", "Water from the lake"), (visor.scannerHUD.Active, visor.scanStatus.Text, visor.objectName.Text));

        // who saw himself from behind does so again
        Play("key End\nwait .6");
        Assert.False(player.Get<playerController>().fullBodyAwarenessActive);

        // The first press put the visor on and the second took it off; this third one puts it on
        // again, so that death has something to switch off.
        Play("key End\nwait .6");
        player.Get<health>().killByButton();
        Run(.3f);
        Assert.False(visor.scannerModeIsActivated || visor.scannerHUD.Active);
    }

    [Fact]
    public void Whoever_rests_while_he_gets_up_is_on_his_feet_when_one_comes_back()
    {
        var volunteer = Scenes.FindAll<StandIn>().Find(one => one.Get<scanElementInfo>() != null);
        volunteer.Get<health>().killCharacter();
        // He is left while still getting up: going 60 away then makes him inactive in the middle
        // of it.
        Run(3.7f);
        Play("at 0 0 60 0\nwait 8");
        Assert.False(volunteer.SceneObject.Active);

        Play("at -3 0 12.6 270\nwait 8");
        Assert.False(volunteer.Get<health>().dead);
        // Being alive isn't enough, as he could still be lying there; the height of his head shows
        // that he stands.
        Assert.InRange(volunteer.Get<Animator>().GetBone(Bone.Head).Position.Y, 1.4f, 1.9f);
    }

    [Fact]
    public void A_lent_arm_comes_back()
    {
        var arm = player.Get<Animator>().GetBone(Bone.LeftUpperArm);
        Play("at -13.5 0 13.1 270\nwait .4\nkey E\nwait .3");
        // A missing arm is a bone scaled to zero, and a scale of one means it is back.
        Assert.Equal(Vector3.Zero, arm.LocalScale);

        Run(8);
        Assert.Equal(Vector3.One, arm.LocalScale);
    }

    [Fact]
    public void Whoever_dies_without_an_arm_gets_up_with_both()
    {
        var life = player.Get<health>();
        Play("at -13.5 0 13.1 270\nwait .4\nkey E\nwait .3");
        life.killCharacter();
        Run(1);
        // With his head no higher than 1 he is down, not standing there dead.
        Assert.InRange(player.Get<Animator>().GetBone(Bone.Head).Position.Y, -1, 1);

        // Life and movement come back first, within 14 seconds; the arm may take up to 4 more.
        RunUntil(() => !life.dead && player.Get<playerController>().canMove, 14);
        RunUntil(() => player.Get<Animator>().GetBone(Bone.LeftUpperArm).LocalScale == Vector3.One, 4);
    }

    [Fact]
    public void A_wasp_that_is_called_shoots_at_monsters_and_wherever_one_looks()
    {
        Play("at -17 0 11 270\nkey F12\nwait 2.6");
        Assert.Contains(Scenes.FindAll<TippingTarget>(), target => target.Get<health>().dead);

        // somebody whom it leaves alone
        var volunteer = Scenes.FindAll<StandIn>().Find(one => one.Get<scanElementInfo>() != null).Get<health>();
        // Full health after the wasp has been shooting shows that it spared him by itself. It also
        // makes sure that a loss measured later comes from the shots aimed at him.
        Assert.Equal(volunteer.maxHealthAmount, volunteer.healthAmount);
        // While Mouse2 is held, the wasp fires where the player looks, even at somebody it would
        // leave alone.
        Play("at -6 0 12.6 270\nlook -9.6 1.3 12.6\ndown Mouse2\nwait 2.5\nup Mouse2");
        Assert.True(volunteer.healthAmount < volunteer.maxHealthAmount);

        var turret = player.Get<flyingTurretSystem>().currentAITurret;
        // The override outlasts the button, and has ended 2.3 seconds later.
        Assert.True(turret.controlOverriden);
        Run(2.3f);
        Assert.False(turret.controlOverriden);
    }

    [Fact]
    public void Whoever_loses_his_wasp_gets_another_and_nothing_is_left_of_the_first()
    {
        var wasps = player.Get<flyingTurretSystem>();
        Play("key F12\nwait 1.5");
        // Kept because the component will hold another object after the next call, while this one
        // must be found destroyed.
        var first = wasps.flyingTurretObject;
        first.GetBelow<health>().killByButton();
        Run(.5f);
        Assert.False(wasps.IsAtHand);

        Play("key F12\nwait 7");
        Assert.True(wasps.IsAtHand && first.IsDestroyed);
        // With a wasp at hand the same key sends it away, and its object goes inactive.
        Play("key F12\nwait 1.5");
        Assert.False(wasps.IsAtHand || wasps.flyingTurretObject.Active);
    }

    [Fact]
    public void Whoever_seeks_shows_over_his_head_that_he_has_found_somebody()
    {
        Play("at -5.4 0 28 270\nwait .5\nkey E");
        var signs = Scenes.Find<characterStateIconSystem>();
        Assert.Equal("", signs.currentCharacterStateName);
        // what it sees and what it hears can be seen as long as they play
        var view = Scenes.Find<Seeker>().view.SceneObject;
        Assert.False(view.Active);
        Run(5.2f);
        Assert.True(view.Active && Scenes.Find<noiseMeshSystem>().noiseMeshesEnabled);
        // The sign is brief, so it is waited for frame by frame instead of being looked up at a
        // fixed moment; 2 seconds later it must be gone.
        RunUntil(() => signs.GetAllBelow<WorldText>().Exists(sign => sign.Text == "!"), 8);
        Run(2);
        Assert.DoesNotContain(signs.GetAllBelow<WorldText>(), sign => sign.Text == "!");
    }

    [Fact]
    public void A_wasp_leaves_monsters_alone_until_they_are_after_somebody()
    {
        Play("at -12 0 28 90\nkey F12\nwait 2");
        var neighbour = Scenes.Find<Seeker>();
        var eyes = player.Get<flyingTurretSystem>().flyingTurretObject.GetBelow<manageAITarget>();
        Assert.DoesNotContain(neighbour.SceneObject, eyes.enemies);

        // Nothing but the relation between the factions changes here, so it alone puts the
        // neighbour on the wasp's list of enemies.
        neighbour.Get<characterFactionManager>().changeFactionRelation(Factions.Survivors, factionSystem.relationType.enemy);
        Run(.2f);
        Assert.Contains(neighbour.SceneObject, eyes.enemies);
    }
}
