namespace HollowHunt;

/// <summary>Who acts now, and who after him, from left to right.</summary>
public class TurnOrder : Behaviour
{
    const int Shown = 6;
    const float Wide = 168, High = 46;

    static readonly Color friend = new(.3f, .42f, .48f, .92f), foe = Look.Blood.WithAlpha(.92f);

    public turnBasedCombatUISystem fight;

    readonly List<(SceneObject Whole, Label Name, Image Face, CanvasGroup Group)> places = [];

    public static SceneObject Make(turnBasedCombatUISystem fight)
    {
        TurnOrder order = new() { fight = fight };
        SceneObject row = new("Order of turns") { Pane.At(Align.Top, 0, 34, (Wide + 8) * Shown, 70), new Row { Gap = 8, Align = Align.Center }, order };
        for (int i = 0; i < Shown; i++)
        {
            bool isNow = i == 0;
            var name = Pieces.Words("", isNow ? Look.TextSize : Look.SmallSize, Look.Texts, Look.Bone);
            name.Bold = isNow;
            name.LeastSize = 14;
            Image face = new() { Radius = Look.Radius, TakesPointer = false };
            CanvasGroup group = new() { Opacity = isNow ? 1 : .95f - i * .06f, TakesPointer = false };
            SceneObject place = new($"Place {i}")
            {
                Pane.At(Align.Center, isNow ? Wide * 1.25f : Wide, isNow ? High * 1.3f : High), face, group,
                new SceneObject("Name") { Pane.Fill(10, 2, 10, 2), name },
            };
            if (isNow) place.Add(new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Bone, Radius = Look.Radius, Line = 2 } });
            row.Add(place);
            order.places.Add((place, name, face, group));
        }
        return row;
    }

    protected override void OnFrame()
    {
        var order = fight.GetOrder(Shown);
        for (int i = 0; i < places.Count; i++)
        {
            var (whole, name, face, _) = places[i];
            bool isShown = i < order.Count;
            if (whole.Active != isShown) whole.Active = isShown;
            if (!isShown) continue;

            string called = order[i].isPlayer ? "You" : order[i].mainHealth.getCharacterName();
            if (name.Text != called) name.Text = called;
            face.Color = fight.playerTeamCharacterList.Contains(order[i]) ? friend : foe;
        }
    }
}
