namespace HollowHunt;

/// <summary>Things to do for others, people to talk to, and levels that it all leads to.</summary>
sealed class Missions : Capability
{
    /// <summary>The board and who stands beside it.</summary>
    public static readonly SceneRecipe Recipe = new("Missions", () => Yard.Build(new Missions(), new Guide()));

    public override string Name => "Missions";
    public override string Hint => "Talk to the one beside the board";

    /// <summary>Nobody is reminded of what he could learn while he is hunted.</summary>
    public bool IsQuiet { get; init; }

    // whoever is just told of a page and its key gets there by it at once
    public override KeyAction[] Keys =>
    [
        new(KeyNames.Missions, KeyCode.F6)
        {
            During = While.Anywhere | While.Playing | While.Pages,
            Pressed = c => new() { c.mainPlayerTutorialSystem.closeTutorial, c.mainObjectiveLogSystem.inputOpenOrCloseObjectiveMenu }
        },
        new(KeyNames.Skills, KeyCode.F11)
        {
            During = While.Anywhere | While.Playing | While.Pages,
            Pressed = c => new() { c.mainPlayerTutorialSystem.closeTutorial, c.SceneObject.Get<playerSkillsUISystem>().inputOpenOrCloseSkillsMenu }
        },
        new("Hurry a speaker", KeyCode.Return)
        {
            During = While.Anywhere | While.Playing, Pressed = c => new() { c.mainDialogSystem.inputPlayNextDialogWioutPausingPlayer }
        },
    ];

    public override Moves Moves(Creature who) =>
        new() { Meanwhile = [.. Clips.Talking.Select(clip => new State(clip.Name, clip) { Next = [new("Nothing", .3f) { After = .85f }] })] };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        player.Add(MissionPages.Make(character));
        player.Add(MissionHud.Make(character));
        player.Add(Talk.Make(character));
        player.Add(Experience.Give(character));
        player.Add(Tutorials.Give(character));
    }

    // skills improve what others have given him
    public override void Connect(playerComponentsManager character) => character.Transform.Parent.SceneObject.Add(SkillTree.Make(character, !IsQuiet));

    readonly Chain chain = new();
    Site corner;

    public override Corner Corner => new(16, 16, at => Errands.Build(corner = at, chain));

    public override void BuildElsewhere(Site avenue, float length, IReadOnlyDictionary<string, Site> corners) => chain.Build(avenue, length, corner, corners);
}
