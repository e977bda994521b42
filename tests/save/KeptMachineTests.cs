/*
 * Saves while something is still going on in the scene, a drill at work or a drum blowing up, and
 * checks how it stands after loading. The tests compare the counts themselves and don't use
 * FindsAllAgain.
 */
namespace HollowHunt.Tests;

/// <summary>Machines work on after a game was loaded, and what was taken out of the rock doesn't come back.</summary>
public class KeptMachineTests : KeptGame
{
    protected override Capability[] Abilities =>
        [new HollowHunt.Belongings(), new Carrying(), new Crafting(), new FireWeapons(), new MeleeWeapons(), new SavedGames()];

    static materialExtractionStationSystem Drill => Scenes.Find<materialExtractionStationSystem>();
    static int InTheRock => Scenes.FindAll<materialsZoneSystem>().Sum(zone => zone.getRemainMaterialsAmount());

    protected override string Everything => $"{Drill.stationActive}, {InTheRock} left";

    [Fact]
    public void A_drill_goes_on_where_it_was()
    {
        int full = InTheRock;
        Drill.inventoryBankEnergySource.addInventoryObjectByName("Coal", 30);
        Drill.setExtractionActiveState(true);
        // Waits for the first piece to come out, so that the saved amount differs from that of a
        // fresh scene.
        RunUntil(() => InTheRock < full, 30);
        int left = InTheRock;
        SaveIn(1);
        Load(1);
        Assert.True(Drill.stationActive);
        // The drill works on while Load settles. With 50 left at saving, 47 to 50 will do, but a
        // refilled rock won't.
        Assert.InRange(InTheRock, left - 3, left);
        RunUntil(() => InTheRock < left - 1, 40);
    }

    [Fact]
    public void A_drum_that_was_still_flying_to_pieces_is_gone()
    {
        int drums = Scenes.FindAll<explosiveBarrel>().Count;
        Scenes.Find<explosiveBarrel>().explodeBarrel();
        // One frame later the explosion has begun but is hardly over, which is the moment to save.
        RunFrame();
        SaveIn(1);
        Load(1);
        Assert.Equal(drums - 1, Scenes.FindAll<explosiveBarrel>().Count);
    }
}
