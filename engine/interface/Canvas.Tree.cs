/*
 * Flattens the transforms below the canvas into a list of nodes, parents before children, which
 * drawing reads forwards and the pointer search backwards. LayOut runs Build only when HasChanged
 * finds another area, scale, space or count of changes. Build walks the tree through Add, which
 * hands matrix, opacity, clip and layout down in Surroundings. Nodes, clips and counts belong to
 * one walk, so they are cleared together.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The elements in the order in which they are drawn, laid out anew only when something has changed.</summary>
partial class Canvas
{
    /// <summary>An object of the canvas as it was laid out.</summary>
    internal struct Node
    {
        public Transform Transform;
        public Pane Pane;
        public Graphic Graphic;

        public Rect Rect;
        /// <summary>From the object's own plane to the canvas: its pixels, or its units in the world.</summary>
        public Matrix3x2 ToCanvas;
        public float Opacity;
        public bool TakesPointer;
        public ClipArea Clip;
    }

    /// <summary>What an object hands down to those below it.</summary>
    struct Surroundings
    {
        public Matrix4x4 ToCanvas;
        public Rect Parent;
        public Layout Layout;
        public float Opacity;
        public bool TakesPointer, Usable;
        public ClipArea Clip;
    }

    readonly List<Node> nodes = [];
    /// <summary>All of them with their count of changes, to notice the next one.</summary>
    readonly List<(Transform Transform, int Changes)> seen = [];
    readonly List<Element> settling = [];
    internal readonly List<Control> Controls = [];
    readonly ClipShapes clips = new();
    int layoutVersion;
    (Rect Area, float Scale, CanvasSpace Space) laidOutFor;

    /// <summary>Brings all sizes and places up to date at once, instead of before drawing.</summary>
    public void LayOut()
    {
        // what fits itself to others' sizes may need to look twice
        for (int pass = 0; pass < 4 && HasChanged(); pass++)
        {
            Build();
            // Settling may raise counts of changes, so the loop asks HasChanged again; what still
            // changes after four passes waits for the next call.
            foreach (var element in settling) element.Settle();
        }
    }

    /// <summary>The foremost graphics that take the pointer at a place of the canvas.</summary>
    internal void FindAt(Vector2 place, List<SceneObject> found, bool onlyFirst)
    {
        var all = CollectionsMarshal.AsSpan(nodes);
        for (int i = all.Length - 1; i >= 0; i--)
        {
            ref readonly var node = ref all[i];
            if (!node.TakesPointer || node.Opacity <= 0 || node.Graphic == null || !node.Graphic.TakesPointer) continue;
            // A matrix without an inverse, as from a scale of zero, leaves nothing to hit;
            // otherwise the place is taken back into the object's own plane, where Rect is
            // measured.
            if (!Matrix3x2.Invert(node.ToCanvas, out var back) || !node.Rect.Contains(Vector2.Transform(place, back))) continue;
            if (!clips.Contains(node.Clip, place)) continue;

            found.Add(node.Transform.SceneObject);
            if (onlyFirst) return;
        }
    }

    bool HasChanged()
    {
        // Has to come first: it may move the canvas's own transform and then corrects the first
        // entry of seen, so that fitting alone doesn't count as a change.
        FitScreen();
        if (laidOutFor != (Area, UnitScale, Space)) return true;

        foreach (var (transform, changes) in CollectionsMarshal.AsSpan(seen))
            if (transform.Changes != changes) return true;
        return false;
    }

    void Build()
    {
        laidOutFor = (Area, UnitScale, Space);
        nodes.Clear();
        seen.Clear();
        settling.Clear();
        Controls.Clear();
        clips.Clear();
        layoutVersion++;
        Interface.CanvasLaidOut();

        var toCanvas = Matrix4x4.Identity;
        if (Space != CanvasSpace.World)
        {
            toCanvas = Matrix4x4.CreateScale(UnitScale);
            // The origin lies in the middle: with an area of 1920 by 1080 and a scale of 1, a
            // child at (100, 0) lands at (1060, 540) from the area's corner.
            toCanvas.Translation = new(Area.Size / 2, 0);
        }
        Add(Transform, new() { ToCanvas = toCanvas, Opacity = Opacity, TakesPointer = true, Usable = true });
    }

    /// <summary>
    /// The surroundings come as a copy, so what an object changes in them reaches those below it
    /// but not its siblings.
    /// </summary>
    void Add(Transform at, Surroundings around)
    {
        Node node = new() { Transform = at };
        bool isRoot = nodes.Count == 0;
        Layout layout = null;
        Mask mask = null;
        FitContent fit = null;
        Control control = null;
        foreach (var component in at.SceneObject.OwnComponents)
        {
            if (component is Pane own) node.Pane = own;
            if (component is not Behaviour { Enabled: true, IsDestroyed: false }) continue;

            if (component is Graphic graphic) node.Graphic = graphic;
            else if (component is CanvasGroup group) Join(ref around, group);
            else if (component is Layout l) layout = l;
            else if (component is Mask m) mask = m;
            else if (component is FitContent f) fit = f;
            else if (component is Control c) control = c;
            if (component is Element { NeedsSettling: true } element) settling.Add(element);
        }

        if (node.Pane is { } pane)
        {
            if (around.Layout is null || !around.Layout.Holds(at.SceneObject)) pane.Given = null;
            pane.Fitted = fit is null ? new(-1) : fit.SizeOf(pane, layout);
            if (!isRoot) pane.Place(around.Parent);
            node.Rect = pane.RectIn(around.Parent);
        }
        // Its own matrix first, then its parent's; the root is left out because the matrix from
        // Build already stands for it.
        if (!isRoot) around.ToCanvas = LocalMatrix(at) * around.ToCanvas;
        if (control is not null)
        {
            control.AllowUse(around.Usable && around.TakesPointer && around.Opacity > 0);
            Controls.Add(control);
        }

        var m44 = around.ToCanvas;
        node.ToCanvas = new(m44.M11, m44.M12, m44.M21, m44.M22, m44.M41, m44.M42);
        node.Opacity = around.Opacity;
        node.TakesPointer = around.TakesPointer;
        node.Clip = around.Clip;
        int index = nodes.Count;
        nodes.Add(node);
        // Holds the place, so that an object has the same index here as in nodes while its
        // children append theirs.
        seen.Add(default);

        // The node is stored already, so a mask cuts what lies below it but not its own graphic.
        if (mask is not null) around.Clip = clips.Cut(around.Clip, node.Rect, node.ToCanvas, mask.Round);
        // Must run before the children are added, because each of them works out its rect from its
        // pane in its own Add.
        layout?.PlaceChildren(at, node.Rect);
        (around.Parent, around.Layout) = (node.Rect, layout);
        foreach (var child in at.ChildList)
            if (child.SceneObject.Active) Add(child, around);

        // counted last: laying out changes things as well
        seen[index] = (at, at.Changes);
    }

    static void Join(ref Surroundings around, CanvasGroup group)
    {
        // This drops the canvas's own opacity too: below .5, a group of .8 gives .4, but .8 if it
        // ignores those above.
        if (group.IgnoresGroupsAbove)
        {
            around.Opacity = 1;
            around.TakesPointer = around.Usable = true;
        }
        around.Opacity *= group.Opacity;
        around.TakesPointer &= group.TakesPointer;
        around.Usable &= group.Interactable;
    }

    static Matrix4x4 LocalMatrix(Transform at)
    {
        var matrix = Matrix4x4.CreateScale(at.LocalScale);
        if (!at.LocalRotation.IsIdentity) matrix *= Matrix4x4.CreateFromQuaternion(at.LocalRotation);
        // Set last, so that the position is neither scaled nor turned by the object's own values.
        matrix.Translation = at.LocalPosition;
        return matrix;
    }
}
