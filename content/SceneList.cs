namespace HollowHunt;

/// <summary>All scenes of the program. The menu is the first and the loading screen the last: the game counts on that.</summary>
public static class SceneList
{
    public static readonly SceneRecipe[] All =
    [
        MenuScene.Recipe,
        .. Gazetteer.Maps.Select(HuntScene.Of),
        // to look at the pieces that the game is made of
        Showroom.Recipe, Night.Recipe, Swatches.Recipe, Samples.Recipe, Harm.Recipe, Harm.FromBehind, Chase.Recipe, Chase.ThroughHisEyes, Indoors.Recipe, Meetings.Recipe, Course.Recipe, Wheels.Recipe,
        .. Gazetteer.Maps.Select(Gazetteer.Visit), .. Gazetteer.Maps.Select(OnFoot.In),
        LoadingScreen.Recipe,
    ];
}
