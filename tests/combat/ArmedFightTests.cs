/*
 * Lets two people with axes strike at each other and checks their health and their attack state.
 * Fighter builds a character, hangs an axe with a trigger edge below the right hand bone, adds all
 * of it to the scene and then hands the axe to the arms system. Losses steps through frames and
 * notes each drop in health, while its callback lets the test strike in between. Strike reports
 * whether a blow began, and AssertFree shows at the end that neither fighter is stuck in one.
 */
namespace HollowHunt.Tests;

/// <summary>Two people with an axe each, and one list of blows.</summary>
public class ArmedFightTests : SceneTest
{
    /// <summary>
    /// The expected losses in their order; their count is also the number of blows the first test
    /// starts.
    /// </summary>
    static readonly float[] all = [.. Blow.Axe.Select(blow => blow.Damage)];

    readonly grabbedObjectMeleeAttackSystem ada, ben;

    public ArmedFightTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        (ada, ben) = (Fighter("Ada", default, 0), Fighter("Ben", new(0, 0, 1.3f), 180));
        // They are 1.3 m apart, and the heading of 180 turns Ben towards Ada.
        Run(.7f);
    }

    static grabbedObjectMeleeAttackSystem Fighter(string name, Vector3 place, float heading)
    {
        var character = StandIn.Make(Survivor.Creature, place);
        (character.Name, character.Transform.LocalAngles) = (name, new(0, heading, 0));
        // A killed fighter must stay down while the test goes on watching.
        character.Get<health>().resurrectAfterDelayEnabled = false;
        character.Get<damageHitReactionSystem>().hitReactionsEnabled = false;
        ArmedBlows.Teach(character);
        grabbedObjectMeleeAttackSystem arms = new()
        {
            playerControllerGameObject = character, mainPlayerController = character.Get<playerController>(), mainHealth = character.Get<health>(),
            mainAnimator = character.Get<Animator>(),
        };
        character.Add(arms);

        var grip = Axe.Thing.RightHand.Value;
        // The axe gets the inverse of its grip. Its own point Wrist is turned and then shifted by
        // the same amount backwards, turn * Wrist - turn * Wrist = 0, so that point lies exactly
        // on the Grip object in the hand.
        var turn = grip.Turn.Inverted;
        BoxCollider reach = new() { IsTrigger = true, Center = new(0, .46f, .06f), Size = new(.08f, .24f, .28f) };
        // The mask sets one bit for each of the two layers, because shifting binds tighter than
        // the or.
        hitCombat edge = new() { layerMask = 1 << GameLayers.Characters | 1 << GameLayers.Hunters, storeDetectedObjectOnList = true };
        grabPhysicalObjectMeleeAttackSystem axe = new() { weaponName = "Axe", mainHitCombat = edge };
        ArmedBlows.Give(axe, ArmedBlows.Axe);
        character.Transform.FindBelow(Skeleton.NameOf(Bone.RightHand)).SceneObject.Add(new SceneObject("Grip")
        {
            Angles = Arming.HandFrame(Bone.RightHand).Angles,
            Parts = [new SceneObject("Axe")
            {
                Position = turn * -grip.Wrist, Angles = turn.Angles, Parts = [axe, new SceneObject("Edge") { reach, edge, new Body { IsKinematic = true } }]
            }],
        });
        Add(character);
        arms.setNewGrabPhysicalObjectMeleeAttackSystem(axe);
        return arms;
    }

    /// <summary>What somebody loses, blow by blow.</summary>
    static List<float> Losses(grabbedObjectMeleeAttackSystem who, float seconds, Action meanwhile)
    {
        List<float> losses = [];
        float before = who.mainHealth.healthAmount;
        for (float passed = 0; passed < seconds; passed += 1 / 60f)
        {
            meanwhile();
            RunFrame();
            // Rounding removes what float subtraction leaves over, so that losses equal the
            // written damages. Two hits within one frame would show as a single sum.
            if (who.mainHealth.healthAmount < before) losses.Add(MathF.Round(before - who.mainHealth.healthAmount, 2));
            // This is taken over in each frame, even after a gain, so a loss is measured against
            // the frame before.
            before = who.mainHealth.healthAmount;
        }
        return losses;
    }

    /// <returns>Whether a blow has begun.</returns>
    static bool Strike(grabbedObjectMeleeAttackSystem who)
    {
        // A refused attack leaves this time as it was, so a change means that a blow began.
        float last = who.lastTimeAttackActive;
        who.activateGrabbedObjectMeleeAttack("");
        return who.lastTimeAttackActive != last;
    }

    void AssertFree()
    {
        foreach (var who in (grabbedObjectMeleeAttackSystem[])[ada, ben])
            Assert.False(who.attackInProcess || who.mainPlayerController.meleeAttackInProcess || who.mainPlayerController.actionActive
                || who.currentHitCombat.currentlyEnabled);
    }

    [Fact]
    public void Each_blow_of_an_axe_hurts_once_by_what_is_written_of_it()
    {
        int struck = 0;
        Assert.Equal(all, Losses(ben, 4, () =>
        {
            // A strike is tried in each frame and refused while the last blow still holds, so just
            // those that began are counted. A blow that missed or hurt twice would change the list
            // of losses.
            if (struck < all.Length && Strike(ada)) struck++;
        }));
        Assert.Equal(100, ada.mainHealth.healthAmount);
        AssertFree();
    }

    [Fact]
    public void Who_dies_in_the_middle_of_his_blow_hurts_nobody_any_more()
    {
        Strike(ada);
        Strike(ben);
        Run(.2f);
        // Ben is .2 s into his blow here, and Ada's full health shows that the rest of it does no
        // harm.
        applyDamage.killCharacter(ben.SceneObject);
        Run(2);
        Assert.Equal(100, ada.mainHealth.healthAmount);
        AssertFree();
    }
}
