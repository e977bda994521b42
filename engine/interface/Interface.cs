using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that the player reads and presses: what is to be drawn, what lies under a pointer, what is selected.</summary>
public static partial class Interface
{
    /// <summary>Those with a higher order come later.</summary>
    internal static readonly List<Canvas> Canvases = [];

    internal static readonly List<WorldText> WorldTexts = [];

    static readonly List<CanvasDrawing> drawings = [];

    /// <summary>What to draw in this frame, back to front, with the texts that stand in the world.</summary>
    public static ReadOnlySpan<CanvasDrawing> Drawings
    {
        get
        {
            Atlas.MakeRoom();
            drawings.Clear();
            foreach (var text in WorldTexts) drawings.Add(text.Draw());
            foreach (var canvas in Canvases)
                if (!canvas.IsNested) drawings.Add(canvas.Draw());
            Atlas.Publish();
            return CollectionsMarshal.AsSpan(drawings);
        }
    }

    internal static void Add(Canvas canvas)
    {
        int at = Canvases.Count;
        while (at > 0 && Canvases[at - 1].Order > canvas.Order) at--;
        Canvases.Insert(at, canvas);
    }

    /// <summary>Once a frame, when everybody has said what he wants to show.</summary>
    internal static void LayOut()
    {
        for (int i = 0; i < Canvases.Count; i++)
            if (!Canvases[i].IsNested) Canvases[i].LayOut();
    }

    internal static int LayoutCount { get; private set; }

    internal static void CanvasLaidOut() => LayoutCount++;
}
