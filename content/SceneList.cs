using System.Reflection;

namespace HollowHunt;

/// <summary>The scenes of the program. The menu is the first and the loading screen the last: the game counts on that.</summary>
public static class SceneList
{
    /// <summary>Saved games know these by their places in the list, so they come before whatever may be added.</summary>
    static readonly SceneRecipe[] saved = [MenuScene.Recipe, Yard.Recipe, TestTrack.Recipe, VillageByDay.Recipe, MillByDay.Recipe];

    /// <summary>Those that have a card at the title.</summary>
    static readonly SceneRecipe[] single =
    [
        Race.Recipe, Arena.Recipe, HideAndSeek.Recipe, TurnByTurnScene.Recipe, FromAbove.Recipe, FromTheSide.Recipe, House.Recipe, Waterside.Recipe,
        SideBySide.Recipe, ApartTogether.Recipe, StreetForTwo.Recipe, OwnGravity.Recipe,
    ];

    /// <summary>Those of the game itself; whoever only plays needn't wait until the others are found.</summary>
    public static readonly SceneRecipe[] Played =
        [.. saved.Concat(Gazetteer.Maps.Select(HuntScene.Of)).Concat(single).Append(LoadingScreen.Recipe).Select(EveryScene.Complete)];

    public static SceneRecipe[] All => field ??=
    [
        .. Played[..^1],
        .. ToTryOut().Concat(Gazetteer.Maps.Select(Gazetteer.Visit)).Concat(Gazetteer.Maps.Select(OnFoot.In)).Select(EveryScene.Complete),
        Played[^1],
    ];

    /// <summary>To look at the pieces that the game is made of: whatever recipe a class has in a public static field.</summary>
    static IEnumerable<SceneRecipe> ToTryOut() =>
        from type in typeof(SceneList).Assembly.GetTypes()
        from field in type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        where field.FieldType == typeof(SceneRecipe)
        let scene = (SceneRecipe)field.GetValue(null)
        where !saved.Contains(scene) && !single.Contains(scene) && scene != LoadingScreen.Recipe
        orderby scene.Name
        select scene;
}
