namespace HollowHunt;

/// <summary>What abilities and powers are called and do, for whoever chooses among them.</summary>
static class GiftWords
{
    public static string OfPower(string name) => Array.Find(Gifts.Powers, power => power.Name == name)?.Told ?? "";

    /// <summary>What something does, and below it the energy that it takes.</summary>
    public static string With(string says, float costs, bool eachSecond = false) =>
        costs <= 0 ? says : $"{says}<br><color=#85B3FF>{costs:0} energy{(eachSecond ? " a second" : "")}</color>";

    public static Label Description() => new()
    {
        Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone.WithAlpha(.8f), Align = Align.Top, TakesPointer = false
    };

    /// <summary>Keys, and what they do while a wheel is open.</summary>
    /// <param name="actions">Whose keys: that of the text, if none is named.</param>
    public static SceneObject Tip(playerComponentsManager character, string text, params string[] actions)
    {
        var hint = Pieces.KeyHint("", text);
        hint.Add(new KeysNow
        {
            player = character.mainPlayerInputManager, actions = actions.Length > 0 ? actions : [text],
            letter = hint.Get<KeyTip>().Key.GetBelow<Label>(inactiveToo: true)
        });
        return hint;
    }
}

/// <summary>Writes the keys of some actions as they lie now, for the keyboard or a gamepad.</summary>
public class KeysNow : Behaviour
{
    public playerInputManager player;
    public string[] actions;
    public Label letter;

    /// <summary>What has no button isn't told to whoever holds a gamepad.</summary>
    public bool HasKeys() => !Input.GamepadInHand || Array.TrueForAll(actions, action => inputManager.Instance?.HasButton(action) == true);

    protected override void OnFrame()
    {
        var keys = actions.Select(action => player.LabelOf(action)).ToList();
        // all four of a cross have one name
        letter.Text = keys.TrueForAll(static key => key.StartsWith("D-pad")) ? "D-pad" : string.Join("  ", keys);
    }
}

public class ShownWhile : Behaviour
{
    public SceneObject what;
    public Func<bool> condition;

    protected override void OnFrame() => what.Active = condition();
}

/// <summary>Says what the chosen power does, of which the wheel itself knows only the name.</summary>
public class PowerWords : Behaviour
{
    public Label name, says;

    protected override void OnFrame() => says.Text = GiftWords.OfPower(name.Text);
}

/// <summary>On the page beside a wheel: tells what the mouse or a gamepad points at.</summary>
public class PointedGift : Behaviour
{
    public Label name, says;

    protected override void OnFrame()
    {
        var at = Input.GamepadInHand ? Interface.Selected : Interface.ControlAt(Input.MousePosition)?.SceneObject ?? Interface.Selected;
        if (at?.GetAbove<abilitySlotElement>() is { slotInfo: var ability }) (name.Text, says.Text) = (ability.Name, ability.abilityDescription);
        else if (at?.GetAbove<powerSlotElement>() is { slotInfo: var power }) (name.Text, says.Text) = (power.Name, GiftWords.OfPower(power.Name));
        else name.Text = says.Text = "";
    }
}
