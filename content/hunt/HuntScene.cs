namespace HollowHunt;

/// <summary>A map with everybody in it: the place, the player, the two sides, and the screens of a hunt.</summary>
public static class HuntScene
{
    /// <summary>Seconds before those who wander become hunters.</summary>
    public static float Wandering = 30;

    public static SceneRecipe Of(Map map) => new(NameOf(map), () => Build(map));

    public static string NameOf(Map map) => map.Name + " hunt";

    static IEnumerable<SceneObject> Build(Map map)
    {
        SceneObject[] place = [.. map.Build()];
        playerController controller = new();
        var player = PlayerTemplate.Make(controller);
        var start = place.First(o => o.Name == "PlayerStart").Transform;
        player.Transform.SetLocalPose(start.LocalPosition, start.LocalRotation);

        JumpScare scare = new() { isJumpScareActive = true };
        controller.SceneObject.Add(scare);
        Revival revival = new() { player = controller };
        scare.onCameraReset.Add(revival.GiveAnotherChance);
        scare.onCameraReset.Add(scare.SetJumpScareActive, true);
        controller.SceneObject.Get<health>().deadFuncionCall.Add(scare.EndWithoutKiller);

        // the managers come first: everybody asks for them
        playerCharactersManager players = new() { searchPlayersAtStart = true };
        yield return new("Players") { players };
        HuntMusic music = new() { player = controller };
        yield return new("Game")
        {
            new gameManager { limitFps = true, charactersManager = players }, revival, music,
            new Interruption { menus = controller.Get<playerComponentsManager>().mainPauseManager }
        };
        yield return Languages.Make();
        yield return Controls.Manager();
        factionSystemCustom sides = new()
        {
            useDelayTargetPlayer = true, delayTargetPlayer = Wandering, currentRelation = factionSystem.relationType.neutral,
            targetRelation = factionSystem.relationType.enemy
        };
        Prompter prompter = new() { player = controller, sides = sides, meetsFromAhead = map.MeetsFromAhead };
        music.blackout = new() { player = controller, sides = sides, prompter = prompter };
        yield return new("Sides") { Factions.Make(), sides, new Unrest { times = map.Unrest, alone = map.UnrestAlone }, prompter, music.blackout };
        yield return Sanctuary.At(start.LocalPosition, sides);
        foreach (var part in place) yield return part;
        yield return player;
        foreach (var screen in HuntScreens.All(controller, scare)) yield return screen;
    }
}
