namespace HollowHunt;

/// <summary>Things to do for others, people to talk to, and levels that it all leads to.</summary>
sealed class Missions : Capability
{
    /// <summary>The board and who stands beside it.</summary>
    public static readonly SceneRecipe Recipe = new("Missions", () => Yard.Build(new Missions(), new Guide()));

    public override string Name => "Missions";
    public override string Hint => "Talk to the one beside the board";

    public override KeyAction[] Keys => [new("Missions", KeyCode.F6)
    {
        During = While.Anywhere | While.Playing | While.Menu, Pressed = c => new() { c.mainObjectiveLogSystem.inputOpenOrCloseObjectiveMenu }
    }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        player.Add(MissionPages.Make(character));
        player.Add(MissionHud.Make(character));
        player.Add(Talk.Make(character));
        player.Add(Experience.Give(character));
    }

    public override Corner Corner => new(16, 16, Errands.Build);
}
