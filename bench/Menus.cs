namespace HollowHunt.Bench;

sealed class Menus : Room
{
    public override void Measure()
    {
        SceneObject canvas = new("canvas") { new Canvas() };
        for (int i = 0; i < 250; i++)
            canvas.Add(new SceneObject("button")
            {
                Pane.At(Align.Center, i, 0, 100, 100), new Image(), new Button(), new SceneObject("text") { Pane.Fill(), new Label { Text = "Button " + i } }
            });
        Scenes.Current.Add(canvas);
        GameLoop.Frame(1 / 60f);

        Measure("frame with 500 elements at rest", .02, "ms", () => Milliseconds(() => GameLoop.Frame(1 / 60f)));
        Measure("the same, allocated", 0, "bytes", () => Bytes(() => GameLoop.Frame(1 / 60f)));

        var label = canvas.GetBelow<Label>();
        int seconds = 0;
        string[] times = ["03:24", "03:25"];
        Measure("one text of 500 elements changes, laid out and painted", .5, "ms", () => Milliseconds(() =>
        {
            label.Text = times[seconds++ & 1];
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }));
        canvas.DestroyNow();
    }
}
