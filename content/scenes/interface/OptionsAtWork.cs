namespace HollowHunt;

/// <summary>The kit's rows of options: what they change is seen behind them, and all of them go back to where they began.</summary>
public static class OptionsAtWork
{
    public static readonly SceneRecipe Recipe = new("Options at work", Build);

    static readonly string[] sizes = ["1280 x 720", "960 x 540", "640 x 360"];

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        for (int i = 0; i < 9; i++) yield return Stage.Part("Pole", Stage.Floor, new(-1 + i * .7f, 1.5f, 7 + i * .8f), new(.12f, 3, .12f), new(0, 0, i * 4));
        Light lamp = new() { Kind = LightKind.Point, Color = new(1, .6f, .3f), Range = 12 };
        yield return new("Lamp") { Position = new(1.5f, 2, 6), Parts = [lamp] };
        yield return Stage.Eyes(new(0, 1.6f, 0), default);

        Label frames = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        SceneObject motto = new("Motto")
        {
            Pane.At(Align.Top, 300, 60, 900, 60), Pieces.Words("You will hear it first.", Look.HeadingSize, Look.Titles, Look.Bone)
        };
        SimpleFPSCounter counter = new() { fpsText = frames };
        QorvelUIManager texts = new() { UIElementInfoList = [new() { Name = "Motto", UIGameObject = motto }] };
        graphicQualitySettingsSystem graphics = new()
        {
            sizesKeepWindow = true,
            qualitySettingInfoList = [.. Enum.GetNames<PictureQuality>()
                .Select((name, i) => new graphicQualitySettingsSystem.qualitySettingInfo { Name = name, qualityValue = i })],
            resolutionSettingInfoList = [.. sizes.Select(
                size => new graphicQualitySettingsSystem.resolutionSettingInfo { Name = size, resolutionValues = SizeOf(size) })],
        };
        playerOptionsEditorSystem rows = new() { optionInfoList = [] };
        yield return Pieces.Screen("Options", 0, motto, new SceneObject("Frames") { Pane.At(Align.TopRight, 40, 30, 300, 40), frames },
            Pieces.Panel("Rows", Pane.At(Align.Left, 60, 0, 760, 745),
                Pieces.Heading("Options"), Pieces.Line(),
                Slide(rows, "Lamp", 2, new Dimmer { lamp = lamp }),
                Switch(rows, "Frames a second", true, counter.enableOrDisableFPSCounter), Switch(rows, "Motto", true, texts.enableOrDisableAllUIElement),
                Switch(rows, "Full screen", false, graphics.setGameWindowedState),
                Choose(rows, "Picture", Enum.GetNames<PictureQuality>(), graphics.setGraphicQualityValue),
                Choose(rows, "Size", sizes, graphics.setScreenResolution), Choose(rows, "Smoothing", ["0", "2", "4", "8"], graphics.setAntiAliasingState),
                Pieces.Line(), Pieces.Button("Standard options", rows.setDefaultValues)));
        yield return new("Kit") { rows, counter, texts, graphics };
        yield return Doubt(rows, graphics);
    }

    /// <summary>A size in which nothing can be read goes away by itself.</summary>
    static SceneObject Doubt(playerOptionsEditorSystem rows, graphicQualitySettingsSystem graphics)
    {
        sliderInfoSystem time = new();
        SecondThought thought = new() { time = time, size = rows.optionInfoList.Find(static row => row.Name == "Size").dropDown };
        var left = Pieces.SliderRow("Time left", 0, new() { Font = Look.Texts, Size = Look.SmallSize, TakesPointer = false });
        var slider = left.Get<Slider>();
        slider.Changed.Add(thought.Watch);
        var question = Pieces.Panel("Question", Pane.At(Align.BottomRight, 60, 60, 720, 235), Pieces.Text("Can you read this?"), left,
            Pieces.Button("Keep this size", thought.Keep));
        question.Active = false;
        time.sliderInfoList.Add(new()
        {
            Name = SecondThought.Left, decreaseSliderValue = true, sliderMaxValue = 8, useSliderValueRate = 1, useUnscaledTime = true,
            mainSlider = slider, sliderGameObject = question
        });
        graphics.useEventsOnResolutionChange = true;
        graphics.eventOnResolutionChange.Add(thought.Ask);
        return Pieces.Screen("Doubt", 1, new SceneObject("Thought") { time, thought }, question);
    }

    static SceneObject Slide(playerOptionsEditorSystem rows, string name, float standard, Dimmer dimmer)
    {
        Label number = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ash, Align = Align.Right, TakesPointer = false };
        var row = Pieces.SliderRow(name, standard, number);
        row.Add(dimmer);
        var slider = row.Get<Slider>();
        slider.Most = 5;
        slider.Changed.Add(rows.setOptionBySlider, slider);
        rows.optionInfoList.Add(new()
        {
            Name = name, useScrollBar = false, useSlider = true, slider = slider, showSliderText = true, sliderText = number,
            currentSliderValue = standard, defaultSliderValue = standard, floatOptionEvent = { dimmer.Set },
        });
        return row;
    }

    static SceneObject Switch(playerOptionsEditorSystem rows, string name, bool standard, Action<bool> changed)
    {
        var row = Pieces.ToggleRow(name, standard);
        var toggle = row.Get<Toggle>();
        toggle.Changed.Add(rows.setOptionByToggle, toggle);
        rows.optionInfoList.Add(new()
        {
            Name = name, useScrollBar = false, useToggle = true, toggle = toggle, currentToggleValue = standard, defaultToggleValue = standard,
            optionEvent = { changed }
        });
        return row;
    }

    static SceneObject Choose(playerOptionsEditorSystem rows, string name, string[] options, Action<string> changed)
    {
        var row = Pieces.ChoiceRow(name, options, 0);
        var choice = row.Get<DropDown>();
        choice.Changed.Add(rows.setOptionByDropDown, choice);
        rows.optionInfoList.Add(new() { Name = name, useScrollBar = false, useDropDown = true, dropDown = choice, stringOptionEvent = { changed } });
        return row;
    }

    static Vector2 SizeOf(string size) => size.Split(" x ") is [var width, var height] ? new(int.Parse(width), int.Parse(height)) : default;

    public sealed class SecondThought : Behaviour
    {
        public const string Left = "Time left";

        public sliderInfoSystem time;
        public DropDown size;

        int kept;

        public void Ask()
        {
            if (size.Value != kept) time.activateSliderByName(Left);
            else time.deactivateSliderByName(Left);
        }

        public void Keep()
        {
            kept = size.Value;
            time.deactivateSliderByName(Left);
        }

        public void Watch(float left)
        {
            if (left <= 0 && size.Value != kept) size.Value = kept;
        }
    }

    sealed class Dimmer : Behaviour
    {
        public Light lamp;

        public void Set(float intensity) => lamp.Intensity = intensity;
    }
}
