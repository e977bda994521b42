namespace HollowHunt;

/// <summary>Names what hands could do with whoever stands there, as a door says that it can be opened.</summary>
public class OfferedDeed : Behaviour
{
    const float Every = .15f, Low = 140, OverAnother = 200;

    public LayingHands hands;
    public SceneObject hint, key;
    public Label words;
    public playerComponentsManager who;
    /// <summary>What his key is called.</summary>
    public string action;

    float next;

    internal static SceneObject Make(playerComponentsManager character, LayingHands hands, string action)
    {
        var hint = GiftWords.Tip(character, "Greet", action);
        var tip = hint.Get<KeyTip>();
        OfferedDeed offered = new() { hands = hands, hint = hint, key = tip.Key, words = tip.Words, who = character, action = action };
        hint.Active = false;
        return new("Deeds for two") { new Canvas { Order = 2 }, offered, hint };
    }

    protected override void OnFrame()
    {
        if (Time.RealNow < next) return;

        next = Time.RealNow + Every;
        string offer = who.mainPlayerInputManager.HoldsNow(action) ? hands.Offer() : null;
        hint.Active = offer != null;
        if (offer == null) return;

        words.Text = offer;
        key.Active = offer != LayingHands.Alone;
        bool besides = who.mainUsingDevicesSystem?.iconButton is { Active: true };
        hint.Get<Pane>().AnchoredPosition = new(0, besides ? OverAnother : Low);
    }
}
