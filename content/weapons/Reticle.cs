namespace HollowHunt;

/// <summary>What shows where a weapon's shots will go. Its lines lie around a pane as wide as they scatter.</summary>
public sealed class Reticle
{
    const float Thick = 3;

    readonly SceneObject template;

    Reticle(params SceneObject[] lines) => template = new("Reticle") { Pane.At(Align.Center, 0, 0), lines };

    public static readonly Reticle
        Cross = new(Dot(), Line(Align.Left, 11), Line(Align.Right, 11), Line(Align.Top, 11), Line(Align.Bottom, 11)),
        /// <summary>For what is aimed carefully: nothing lies above the point.</summary>
        Post = new(Dot(), Line(Align.Left, 20), Line(Align.Right, 20), Line(Align.Bottom, 14)),
        Circle = new(Dot(), Ring()),
        Corners = new(Dot(), Corner(Align.TopLeft), Corner(Align.TopRight), Corner(Align.BottomLeft), Corner(Align.BottomRight)),
        /// <summary>What flies slowly has to be aimed higher, the farther it goes.</summary>
        Ladder = new(Dot(), Line(Align.Left, 26), Line(Align.Right, 26), Rung(18, 22), Rung(36, 15), Rung(54, 9));

    public SceneObject Make() => template.Clone();

    /// <summary>Dark around light, so that it can be seen against the sky and in a cellar.</summary>
    static SceneObject Surface(Pane place, Vector2 size, float radius = 0)
    {
        place.Size = size + new Vector2(2);
        return new("Line")
        {
            place, new Image { Color = Look.Soot.WithAlpha(.6f), Radius = radius == 0 ? 0 : radius + 1, TakesPointer = false },
            new SceneObject("Light") { Pane.Fill(1, 1, 1, 1), new Image { Color = Look.Bone, Radius = radius, TakesPointer = false } },
        };
    }

    static SceneObject Dot() => Surface(new Pane(), new(4), 2);

    /// <summary>Outwards from an edge.</summary>
    static SceneObject Line(Align side, float length)
    {
        Vector2 edge = Edge(side);
        return Surface(new Pane { AnchorMin = edge, AnchorMax = edge, Pivot = Vector2.One - edge },
            side is Align.Left or Align.Right ? new(length, Thick) : new(Thick, length));
    }

    static SceneObject Corner(Align place)
    {
        Vector2 at = Edge(place), inwards = at;
        const float length = 10;
        return new("Corner")
        {
            new Pane { AnchorMin = at, AnchorMax = at, Size = default },
            Surface(new Pane { Pivot = inwards }, new(length, Thick)), Surface(new Pane { Pivot = inwards }, new(Thick, length)),
        };
    }

    static SceneObject Rung(float below, float width) =>
        Surface(new Pane { AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 0), AnchoredPosition = new(0, -below) }, new(width, Thick));

    static SceneObject Ring() => new("Ring")
    {
        Pane.Fill(-2, -2, -2, -2), new Image { Color = Look.Soot.WithAlpha(.6f), Radius = 999, Line = Thick + 2, TakesPointer = false },
        new SceneObject("Light") { Pane.Fill(1, 1, 1, 1), new Image { Color = Look.Bone, Radius = 999, Line = Thick, TakesPointer = false } },
    };

    static Vector2 Edge(Align place) => new(
        place is Align.Left or Align.TopLeft or Align.BottomLeft ? 0 : place is Align.Right or Align.TopRight or Align.BottomRight ? 1 : .5f,
        place is Align.Bottom or Align.BottomLeft or Align.BottomRight ? 0 : place is Align.Top or Align.TopLeft or Align.TopRight ? 1 : .5f);
}
