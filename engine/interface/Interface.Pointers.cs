namespace Engine;

/// <summary>Tells objects what the mouse and the fingers do to them.</summary>
partial class Interface
{
    /// <summary>A press becomes a drag after so many pixels on a screen of 1080 rows.</summary>
    const float DragStart = 12;

    static readonly List<Pointer> pointers = [];
    static readonly List<SceneObject> found = [], entered = [];
    static readonly List<Canvas> boards = [];

    /// <summary>Whether the mouse or a finger is over an element that takes the pointer.</summary>
    public static bool HasPointer
    {
        get
        {
            foreach (var pointer in pointers)
                if (!pointer.IsGone && IsAt(pointer.Position)) return true;
            return false;
        }
    }

    /// <summary>Whether an element that takes the pointer lies at this pixel.</summary>
    public static bool IsAt(Vector2 pixel)
    {
        FindAt(pixel, found, onlyFirst: true);
        return found.Count > 0;
    }

    /// <summary>The control that a click at this pixel would reach, or null.</summary>
    public static Control ControlAt(Vector2 pixel) => IsAt(pixel) ? found[0].GetAbove<Control>() : null;

    /// <summary>All elements that take the pointer at this pixel, the foremost first.</summary>
    public static void FindAt(Vector2 pixel, List<SceneObject> found) => FindAt(pixel, found, onlyFirst: false);

    /// <summary>What a press at this pixel meets: an element, or else a thing in the world. Null for nothing.</summary>
    public static SceneObject ObjectAt(Vector2 pixel) => IsAt(pixel) ? found[0] : ThingAt(pixel);

    static void FindAt(Vector2 pixel, List<SceneObject> found, bool onlyFirst)
    {
        FindOnScreen(pixel, found, onlyFirst);
        if (!(onlyFirst && found.Count > 0)) FindOnBoards(pixel, found, onlyFirst);
    }

    /// <param name="seat">Whose canvases; all when null.</param>
    static void FindOnScreen(Vector2 pixel, List<SceneObject> found, bool onlyFirst, Seat seat = null)
    {
        found.Clear();
        for (var space = CanvasSpace.Screen; space <= CanvasSpace.Camera; space++)
            for (int i = Canvases.Count - 1; i >= 0 && !(onlyFirst && found.Count > 0); i--)
            {
                var canvas = Canvases[i];
                if (canvas.Space == space && (seat is null || seat.Owns(canvas)) && canvas.Area is var area && area.Contains(pixel))
                    canvas.FindAt(pixel - area.Min, found, onlyFirst);
            }
    }

    static void FindOnBoards(Vector2 pixel, List<SceneObject> found, bool onlyFirst, Seat seat = null)
    {
        foreach (var canvas in Canvases)
            if (canvas.Space == CanvasSpace.World && (seat is null || seat.Owns(canvas)) && canvas.SeenBy is { } camera
                && camera.WorldToScreen(canvas.WorldPointOf(pixel, canvas.Transform)).Z > 0) boards.Add(canvas);
        if (boards.Count > 1) SortByDistance(pixel);
        foreach (var canvas in boards)
        {
            var place = canvas.Transform.ToLocalPoint(canvas.WorldPointOf(pixel, canvas.Transform));
            canvas.FindAt(new(place.X, place.Y), found, onlyFirst);
            if (onlyFirst && found.Count > 0) break;
        }
        // or a scene that has ended would be kept by its last board
        boards.Clear();
    }

    static void SortByDistance(Vector2 pixel) => boards.Sort((a, b) => DistanceOf(a, pixel).CompareTo(DistanceOf(b, pixel)));

    static float DistanceOf(Canvas canvas, Vector2 pixel) => Vector3.Distance(canvas.WorldPointOf(pixel, canvas.Transform), canvas.SeenBy.Transform.Position);

    /// <summary>Once a frame, after input was read.</summary>
    internal static void SendPointerEvents()
    {
        // whoever closes it by a key has pressed it for nobody else
        bool isModal = Modal.Foremost is not null;
        foreach (var seat in Seat.All) seat.NoticeDevice();
        if (pointers.Count == 0) pointers.Add(new() { Finger = Touch.MouseFinger });
        FollowMouse(pointers[0]);
        foreach (var seat in Seat.All) FollowSeat(seat);
        foreach (var touch in Input.Touches) FollowFinger(touch);
        pointers.RemoveAll(static p => p.IsGone && p.Finger != Touch.MouseFinger);
        foreach (var seat in Seat.All)
        {
            seat.GoBack();
            seat.Navigate();
        }
        if (isModal) Input.Hush();
    }

    static void FollowMouse(Pointer mouse)
    {
        // a mouse that turns the view points at nothing
        bool wasGone = mouse.IsGone;
        mouse.IsGone = Screen.Cursor == Cursor.Locked || !Screen.HasFocus;
        mouse.Seat = Seat.All.Find(static s => s.HasKeyboard);
        // where it turns up again is no wish to point there
        if (wasGone) mouse.Position = Input.MousePosition;
        Move(mouse, Input.MousePosition);
        for (var button = KeyCode.Mouse0; button <= KeyCode.Mouse2; button++)
        {
            if (Input.WasPressed(button) && !mouse.IsGone && mouse.Pressed == null) Press(mouse, button);
            if (mouse.Button == button && !Input.IsHeld(button) || mouse.IsGone) Release(mouse);
        }
        mouse.Scroll = Input.MouseScroll;
        if (mouse.Scroll != 0) Send(mouse, ReceiverOf(mouse.Over, Steps.PointerScroll), Steps.PointerScroll, static (b, p) => b.PointerScroll(p));
    }

    /// <summary>The pointer of a player without a mouse.</summary>
    static void FollowSeat(Seat seat)
    {
        var pointer = seat.Pointer;
        pointer.Seat = seat;
        pointer.IsGone = seat.PointsAt is null;
        if (pointer.IsGone && pointer.Over is null && pointer.Pressed is null) return;

        Move(pointer, seat.PointsAt ?? pointer.Position);
        if (seat.Presses && !pointer.WasDown && !pointer.IsGone) Press(pointer, KeyCode.Mouse0);
        if (!seat.Presses || pointer.IsGone) Release(pointer);
        pointer.WasDown = seat.Presses;
    }

    static void FollowFinger(Touch touch)
    {
        var finger = pointers.Find(p => p.Finger == touch.Finger && p != pointers[0]);
        if (finger is null) pointers.Add(finger = new() { Finger = touch.Finger, Position = touch.Position });

        Move(finger, touch.Position);
        if (touch.Phase == TouchPhase.Began) Press(finger, KeyCode.Mouse0);
        if (touch.Phase < TouchPhase.Ended) return;

        if (touch.Phase == TouchPhase.Canceled) finger.ClickReceiver = null;
        Release(finger);
        finger.IsGone = true;
        Enter(finger, null);
    }

    static void Move(Pointer pointer, Vector2 to)
    {
        (pointer.Moved, pointer.Position) = (to - pointer.Position, to);
        if (pointer.Moved != default && !pointer.IsGone) (pointer.Seat ?? Seat.Of(0)).ShowsSelection = false;
        if (pointer.IsGone) Enter(pointer, null);
        else Enter(pointer, ObjectAt(pointer));
        if (pointer.Pressed == null || pointer.DragReceiver == null) return;

        if (!pointer.IsDragging && Vector2.Distance(to, pointer.PressedAt) >= DragStart * Screen.Height / 1080f)
        {
            pointer.IsDragging = true;
            // what is dragged along by something larger was not meant itself
            if (pointer.ClickReceiver != pointer.DragReceiver) pointer.ClickReceiver = null;
            if (pointer.PressReceiver != pointer.DragReceiver) EndPress(pointer);
            Send(pointer, pointer.DragReceiver, Steps.PointerDrag, static (b, p) => b.PointerDragStart(p));
        }
        if (pointer.IsDragging && pointer.Moved != default) Send(pointer, pointer.DragReceiver, Steps.PointerDrag, static (b, p) => b.PointerDrag(p));
    }

    static SceneObject ObjectAt(Pointer pointer)
    {
        // over a screen at rest a pointer at rest stays where it is
        if (pointer.Moved != default || pointer.SeenLayout != LayoutCount)
        {
            FindOnScreen(pointer.Position, found, onlyFirst: true, pointer.Seat);
            pointer.OnScreen = found.Count > 0 ? found[0] : null;
            pointer.SeenLayout = LayoutCount;
        }
        if (pointer.OnScreen is not null) return pointer.OnScreen;

        found.Clear();
        FindOnBoards(pointer.Position, found, onlyFirst: true, pointer.Seat);
        if (found.Count > 0) return found[0];

        return ThingAt(pointer.Position);
    }

    /// <summary>Through whatever cameras fill the pixel, the foremost first. On a divided screen each player has one.</summary>
    static SceneObject ThingAt(Vector2 pixel)
    {
        var cameras = Drawing.Cameras;
        for (int i = cameras.Length - 1; i >= 0; i--)
        {
            var camera = cameras[i];
            if (camera.Target != null || !camera.Area.Contains(pixel)) continue;

            var ray = camera.ScreenRay(pixel);
            if (Physics.Ray(ray.Origin, ray.Direction, out var hit, camera.Far, camera.LayerMask)) return hit.SceneObject;
            if (camera.Backdrop != Backdrop.Nothing) return null;
        }
        return null;
    }

    static void Press(Pointer pointer, KeyCode button)
    {
        pointer.Button = button;
        (pointer.PressedAt, pointer.Pressed) = (pointer.Position, pointer.Over);
        pointer.PressReceiver = ReceiverOf(pointer.Over, Steps.PointerPress);
        pointer.ClickReceiver = ReceiverOf(pointer.Over, Steps.PointerClick);
        pointer.DragReceiver = ReceiverOf(pointer.Over, Steps.PointerDrag);
        SelectByPointer(pointer);
        Send(pointer, pointer.PressReceiver, Steps.PointerPress, static (b, p) => b.PointerDown(p));
    }

    static void Release(Pointer pointer)
    {
        if (pointer.Pressed is null) return;

        EndPress(pointer);
        if (pointer.ClickReceiver != null && pointer.ClickReceiver == ReceiverOf(pointer.Over, Steps.PointerClick))
            Send(pointer, pointer.ClickReceiver, Steps.PointerClick, static (b, p) => b.PointerClick(p));
        if (pointer.IsDragging) Send(pointer, pointer.DragReceiver, Steps.PointerDrag, static (b, p) => b.PointerDragEnd(p));
        pointer.Pressed = pointer.ClickReceiver = pointer.DragReceiver = null;
        pointer.IsDragging = false;
    }

    static void EndPress(Pointer pointer)
    {
        var receiver = pointer.PressReceiver;
        pointer.PressReceiver = null;
        Send(pointer, receiver, Steps.PointerPress, static (b, p) => b.PointerUp(p));
    }

    /// <summary>Tells the objects that the pointer leaves, up to what it stays on, and those that it comes to.</summary>
    static void Enter(Pointer pointer, SceneObject over)
    {
        if (ReferenceEquals(pointer.Over, over)) return;

        var old = pointer.Over;
        pointer.Over = over;
        for (var at = old?.Transform; at is not null && !IsBelow(over, at); at = at.Parent)
            Send(pointer, at.SceneObject, Steps.PointerOver, static (b, p) => b.PointerExit(p));

        entered.Clear();
        for (var at = over?.Transform; at is not null && !IsBelow(old, at); at = at.Parent) entered.Add(at.SceneObject);
        for (int i = entered.Count - 1; i >= 0; i--) Send(pointer, entered[i], Steps.PointerOver, static (b, p) => b.PointerEnter(p));
    }

    static bool IsBelow(SceneObject target, Transform above) => target is not null && target.Transform.IsBelow(above);

    /// <summary>The object itself or the nearest above it with a component that has this step.</summary>
    static SceneObject ReceiverOf(SceneObject target, Steps step)
    {
        for (var at = target?.Transform; at is not null; at = at.Parent)
            foreach (var component in at.SceneObject.OwnComponents)
                if (component is Behaviour { Running: true } behaviour && (StepLookup.Of(behaviour) & step) != 0) return at.SceneObject;
        return null;
    }

    static void Send(Pointer pointer, SceneObject to, Steps step, Action<Behaviour, Pointer> call)
    {
        if (to == null) return;

        var components = to.OwnComponents;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not Behaviour { Running: true } behaviour || (StepLookup.Of(behaviour) & step) == 0) continue;

            try
            {
                call(behaviour, pointer);
            }
            catch (Exception error)
            {
                Log.Exception(error, behaviour);
            }
        }
    }
}
