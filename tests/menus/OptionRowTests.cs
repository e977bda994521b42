namespace HollowHunt.Tests;

public class OptionRowTests : SceneTest
{
    [Fact]
    public void A_row_shows_its_value_and_tells_each_change_once()
    {
        List<string> told = [];
        Toggle toggle = new();
        Slider slider = new();
        DropDown choice = new();
        choice.SetOptions(["Low", "High"]);
        playerOptionsEditorSystem.optionInfo blood = new() { useScrollBar = false, useToggle = true, toggle = toggle, currentToggleValue = true, useOppositeBoolValue = true };
        playerOptionsEditorSystem.optionInfo sound = new() { useScrollBar = false, useSlider = true, slider = slider, currentSliderValue = .25f, defaultSliderValue = 1 };
        playerOptionsEditorSystem.optionInfo detail = new() { useScrollBar = false, useDropDown = true, dropDown = choice, currentDropDownValue = 1 };
        blood.optionEvent.AddListener(state => told.Add($"{state}"));
        sound.floatOptionEvent.AddListener(value => told.Add($"{value}"));
        detail.stringOptionEvent.AddListener(told.Add);
        playerOptionsEditorSystem rows = new() { optionInfoList = [blood, sound, detail] };
        Add(new("Options") { rows, new Canvas(), new SceneObject("A") { new Pane(), toggle }, new SceneObject("B") { new Pane(), slider }, new SceneObject("C") { new Pane(), choice } });
        Run(.1f);
        Assert.Equal(["False", "0.25", "High"], told);
        Assert.Equal((true, .25f, 1), (toggle.IsOn, slider.Value, choice.Value));

        told.Clear();
        toggle.IsOn = false;
        rows.setOptionByToggle(toggle);
        choice.Value = 0;
        rows.setOptionByDropDown(choice);
        Assert.Equal(["True", "Low"], told);
        rows.setDefaultValues();
        Assert.Equal((1f, 1f), (slider.Value, sound.currentSliderValue));
    }
}
