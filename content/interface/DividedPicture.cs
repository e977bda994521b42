namespace HollowHunt;

/// <summary>Shows the second player's picture on his side of a slanting line.</summary>
public class DividedPicture : Behaviour
{
    const float Thick = 7;

    dynamicSplitScreenSystem division;
    Image other;
    SceneObject line;
    RenderTexture picture;

    public static SceneObject Make(dynamicSplitScreenSystem division)
    {
        Image other = new() { TakesPointer = false };
        // long enough for every slant
        SceneObject line = new("Line") { Pane.At(Align.Center, 4000, Thick), new Image { Color = Look.Soot, TakesPointer = false } };
        SceneObject splitter = new("Splitter") { Pane.At(Align.Center, 0, 0), line };
        division.splitter = splitter;
        splitter.Active = false;
        return new("Divided Picture")
        {
            new Canvas { Order = -20 }, new DividedPicture { division = division, other = other, line = splitter },
            new SceneObject("Other Picture") { Pane.Fill(), other }, splitter
        };
    }

    protected override void OnAfterFrame()
    {
        bool shows = division.maxDistanceReached && division.camera2 != null;
        other.Enabled = shows;
        // whoever shares the screen in another way draws on it himself
        if (!division.dynamicSplitScreenActive && picture != null && division.camera2?.Target == picture) division.camera2.Target = null;
        if (!shows) return;

        if (picture == null || picture.Width != Screen.Width || picture.Height != Screen.Height) picture = new(Screen.Width, Screen.Height);
        other.Texture = division.camera2.Target = picture;
        other.Below = line.Transform.LocalAngles.Z;
    }
}
