/*
 * Checks that a rearranged ability wheel and power wheel come back from a saved game as the player
 * left them. The test opens each editor by its key, swaps entries by calling the slots' buttons
 * and closes it with Escape. Everything lists abilities, quick places and powers on one line each,
 * and that text is compared before FindsAllAgain takes over.
 */
namespace HollowHunt.Tests;

/// <summary>A player who lays out his abilities and powers as he likes.</summary>
public class KeptWheelsTests : KeptGame
{
    protected override Capability[] Abilities => [new Carrying(), new FireWeapons(), new MeleeWeapons(), new HollowHunt.Powers(), new SavedGames()];

    static playerAbilitiesUISystem Wheel => Player.mainPlayerAbilitiesSystem.mainPlayerAbilitiesUISystem;
    static powersListManager Powers => Player.mainOtherPowers.powersManager;

    protected override string Everything
    {
        get
        {
            Wheel.updateSlotsInfo();
            return "Abilities: " + string.Join(", ", Wheel.abilitySlotInfoList.Where(slot => slot.slotActive).Select(slot => slot.Name))
                + "\nAt hand: " + string.Join(", ", Wheel.dpadIconInfoList.Select(place => place.abilityName))
                + "\nPowers: " + string.Join(", ", Powers.powerSlotInfoList.Select(slot => slot.Name));
        }
    }

    /// <summary>
    /// Calls the button's event itself, so no pointer has to be over the slot and a button that is
    /// inactive works too.
    /// </summary>
    static void Click(SceneObject slot) => slot.GetBelow<Button>(inactiveToo: true).Clicked.Call();

    [Fact]
    public void What_lies_on_the_wheels_is_found_where_it_was_put()
    {
        Tap(KeyCode.Z);
        Run(1);
        string first = Everything;
        Tap(KeyCode.L);
        Run(.3f);
        // The name is read before the clicks, because slot 4 is among those clicked and the
        // editor's entry is looked up by this name afterwards.
        string moved = Powers.powerSlotInfoList[4].Name;
        foreach (int place in (int[])[0, 2, 4]) Click(Powers.powerSlotInfoList[place].slot);
        Click(Scenes.FindAll<powerSlotElement>().Find(entry => entry.slotInfo.Name == moved).slotInfo.slot);
        Tap(KeyCode.Escape);
        Run(.3f);

        Tap(KeyCode.K);
        Run(.3f);
        foreach (int ability in (int[])[0, 1, 5]) Click(Wheel.abilitySlotInfoList[ability].slot);
        Click(Player.Get<playerAbilitiesUIEditorSystem>().abilitySlotInfoList[1].slot);
        Tap(KeyCode.Escape);
        Run(.3f);
        // Each of the three lines must differ from its counterpart at the start. If one wheel had
        // stayed as it was, a load that only restored the default layout would go unnoticed.
        Assert.All(Everything.Split('\n').Zip(first.Split('\n')), lines => Assert.NotEqual(lines.First, lines.Second));
        FindsAllAgain();
        // the first one isn't among them any more
        Assert.True(Player.mainOtherPowers.currentPower.powerAssigned);
    }
}
