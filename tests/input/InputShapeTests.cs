namespace HollowHunt.Tests;

/// <summary>Inputs that count only when they come often, long or in order.</summary>
public class InputShapeTests : SceneTest
{
    int called;

    public InputShapeTests() => Run(1);

    T Listen<T>(T component, EventList to) where T : Behaviour
    {
        Add(new("Input") { component });
        to.AddListener(() => called++);
        return component;
    }

    [Theory]
    [InlineData(false, .3f, .3f, 1)]
    [InlineData(false, .5f, .3f, 0)]
    [InlineData(true, .3f, .3f, 1)]
    [InlineData(true, .6f, .6f, 0)]
    public void Three_clicks_count_when_they_come_in_time(bool together, float first, float second, int expected)
    {
        inputDoubleClickEventSystem clicks = new() { numberOfClicksToActivateInput = 3, useMaxTimeDuringAllClicks = together, maxTimeForAllClicks = 1 };
        Listen(clicks, clicks.eventOnActivateInput);
        clicks.checkClickInput();
        Run(first);
        clicks.checkClickInput();
        Run(second);
        clicks.checkClickInput();
        Assert.Equal(expected, called);
    }

    [Theory, InlineData(false, 1), InlineData(true, 0)]
    public void A_late_click_is_the_first_of_the_next_ones_unless_all_have_one_time(bool together, int expected)
    {
        inputDoubleClickEventSystem clicks = new() { numberOfClicksToActivateInput = 2, useMaxTimeDuringAllClicks = together, maxTimeForAllClicks = .4f };
        Listen(clicks, clicks.eventOnActivateInput);
        clicks.checkClickInput();
        Run(.6f);
        clicks.checkClickInput();
        Run(.1f);
        clicks.checkClickInput();
        Assert.Equal(expected, called);
        Run(.1f);
        clicks.checkClickInput();
        Assert.Equal(1, called);
    }

    [Theory]
    [InlineData(actionInputDelaySystem.pressType.hold, false, .5f, 0)]
    [InlineData(actionInputDelaySystem.pressType.hold, false, 3, 1)]
    [InlineData(actionInputDelaySystem.pressType.up, false, 1.5f, 1)]
    [InlineData(actionInputDelaySystem.pressType.up, false, .5f, 0)]
    [InlineData(actionInputDelaySystem.pressType.up, true, .5f, 1)]
    [InlineData(actionInputDelaySystem.pressType.up, true, 1.5f, 0)]
    public void A_press_counts_by_its_length(actionInputDelaySystem.pressType type, bool shorter, float held, int expected)
    {
        actionInputDelaySystem press = new() { actionDelay = 1, pressTypeCheck = type, useLowerDelay = shorter };
        Listen(press, press.actionEvent);
        for (int time = 1; time <= 2; time++)
        {
            for (float passed = 0; passed < held; passed += 1 / 60f)
            {
                press.inputSetPressedDownState();
                RunFrame();
            }
            press.inpuSetPressedUpState();
            Assert.Equal(expected * time, called);
        }
    }

    [Fact]
    public void Keys_count_together_or_in_their_order()
    {
        pressMultipleKeysActionInputSystem keys = new()
        {
            numberOfKeysToPress = 2, resetNumberOfKeysPressedAtEnd = true, resetNumberOfKeysPressedIfNotCorrectOrder = true, resetNumberOfKeysAfterDelay = true,
            maxDelayToPressKeys = 1
        };
        Listen(keys, keys.eventToUseOnKeysPressed);
        foreach (bool down in (ReadOnlySpan<bool>)[true, false, true, false]) keys.setPressedKeyState(down);
        Assert.Equal(0, called);
        keys.setPressedKeyState(true);
        keys.setPressedKeyState(true);
        Assert.Equal(1, called);

        foreach (int key in (ReadOnlySpan<int>)[1, 0, 0, 0]) keys.setPressedKeyStateInOrder(key);
        Assert.Equal(1, called);
        Run(1.1f);
        keys.setPressedKeyStateInOrder(1);
        Assert.Equal(1, called);
        keys.setPressedKeyStateInOrder(0);
        keys.setPressedKeyStateInOrder(1);
        Assert.Equal(2, called);
    }
}
