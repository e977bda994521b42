namespace HollowHunt;

/// <summary>Between two scenes: a thin line that fills, and no needless wait.</summary>
public static class LoadingScreen
{
    public static readonly SceneRecipe Recipe = new(GameScenes.LoadingScreen, Build);

    static IEnumerable<SceneObject> Build()
    {
        Image fill = new() { Color = Look.Ember, Fill = ImageFill.FromLeft, FillAmount = 0, TakesPointer = false };
        yield return new("Camera") { new Camera { Backdrop = Backdrop.Color, BackdropColor = Color.Black }, new SoundListener() };
        yield return new("Loading")
        {
            new Canvas(),
            // a scene that is ready opens at once, and what can't be measured is not acted out
            new QorvelLoadingScreenSystem
            {
                fill = fill, loadScreenProgressLerpSpeed = 600, fakeLoadSpeed = 10, activateChangeOfSceneOnAnyKeyPressDownEnabled = false,
                useTextLoad = false, showDebugPrint = false
            },
            new SceneObject("Words")
            {
                Pane.At(Align.Center, 0, 330, 1200, 60), Pieces.Words(Chance.Pick(Advice), 34, Look.Titles, Look.Ash)
            },
            new SceneObject("Track") { Pane.At(Align.Bottom, 0, 90, 700, 3), new Image { Color = Look.Hairline, TakesPointer = false } },
            new SceneObject("Fill") { Pane.At(Align.Bottom, 0, 90, 700, 3), fill },
        };
    }

    public static readonly string[] Advice =
    [
        "Walk, and they may not hear you.", "Every room has a second door.", "Light tells them where you are, too.",
        "It looks for you where it saw you last.", "Running is loud.", "If you hear it breathe, it is close enough.",
    ];
}
