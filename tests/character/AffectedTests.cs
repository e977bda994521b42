/*
 * Puts a status effect and a multi-way interaction through a running scene. Each test wires its
 * components by hand, sets them off with a direct call and lets scene time pass with Run, because
 * the effects under test begin, wait or run out over time.
 */
namespace HollowHunt.Tests;

/// <summary>What others put on a character, and how he uses what can be used in several ways.</summary>
public class AffectedTests : SceneTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void Only_characters_without_a_player_are_slowed_and_only_for_a_while(bool usedByAI)
    {
        var who = Add(KitCharacter.Make("Who", usedByAI, new Body { UseGravity = false }, new CapsuleCollider())).GetBelow<playerController>();
        characterSlowDownVelocity slow = new() { stateAffectedName = "Slow", mainPlayerController = who };
        characterPropertiesSystem states = new() { characterStateAffectedInfoList = [slow] };
        who.SceneObject.Add(slow);
        who.SceneObject.Add(states);
        who.SceneObject.Get<playerComponentsManager>().mainCharacterPropertiesSystem = states;
        setCharacterAffectedState dart = new() { characterStateAffectedName = "Slow", stateDuration = 1, stateAmount = .5f };
        Add(new("Dart") { dart });
        Run(.1f);
        dart.checkObjectDetected(who.SceneObject);
        // The dart slows for 1 s: at .3 s a character used by the AI is at half speed, and 1.2 s
        // later, at 1.5 s, the effect has run out.
        Run(.3f);
        Assert.Equal(usedByAI ? .5f : 1, who.animSpeedMultiplier);
        Run(1.2f);
        Assert.Equal(1, who.animSpeedMultiplier);
    }

    [Fact]
    public void A_thing_is_used_in_the_first_way_that_fits_and_the_last_order_counts()
    {
        List<string> told = [];
        multipleInteractionSystem.interactionInfo Way(string name, float delay = 0, bool enabled = true)
        {
            multipleInteractionSystem.interactionInfo way = new()
            {
                Name = name, useDelayOnInteraction = delay > 0, delayToActivateInteraction = delay, interactionEnabled = enabled
            };
            way.eventOnInteraction.AddListener(() => told.Add(name));
            return way;
        }
        multipleInteractionSystem crate = new() { interactionInfoList = [Way("Kick", enabled: false), Way("Open", .5f), Way("Push", .5f), Way("Look")] };
        var player = Add(new("Player"));
        Add(new("Crate") { crate });
        crate.activateInteraction(["Kick", "Look", "Open"], player);
        crate.activateInteraction(["Push"], player);
        Run(.7f);
        // Look has no delay, yet it is not told although it is asked for before Open. So the
        // crate's own order decides: Kick is disabled, Open is chosen and waits .5 s, and Push
        // replaces it before it fires.
        Assert.Equal(["Push"], told);
        crate.disableEntireMultipleInteraction();
        crate.activateInteraction(["Look"], player);
        Assert.Single(told);
    }
}
