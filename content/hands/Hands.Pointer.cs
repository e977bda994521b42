namespace HollowHunt;

/// <summary>The mouse: what it turns, and what it points at.</summary>
partial class Hands
{
    /// <summary>Seconds that a control may take to appear, and to come to rest.</summary>
    const float Patience = 5;

    bool isLocked;

    /// <summary>It comes out where a window lets go of it.</summary>
    void FreePointer()
    {
        bool was = isLocked;
        isLocked = Screen.Cursor == Cursor.Locked;
        if (was && !isLocked) Devices.PointAt(Screen.Size / 2);
    }

    static IEnumerable<float> MoveMouse(Vector2 by, float seconds)
    {
        by.Y = -by.Y;
        int frames = Math.Max((int)MathF.Round(seconds / FrameTime), 1);
        for (int i = 0; i < frames; i++)
        {
            Devices.MoveMouse(by / frames);
            if (Screen.Cursor != Cursor.Locked) Devices.PointAt(Vector2.Clamp(Input.MousePosition + by / frames, default, Screen.Size - Vector2.One));
            yield return FrameTime;
        }
    }

    static IEnumerable<float> TurnWheel(float notches)
    {
        for (float left = MathF.Abs(notches); left > 0; left--)
        {
            Devices.Scroll(MathF.CopySign(MathF.Min(left, 1), notches));
            yield return Click;
        }
    }

    IEnumerable<float> PointAt(Spot spot)
    {
        Vector2 at = new(spot.Place.X, Screen.Height - 1 - spot.Place.Y), before = new(-1);
        for (float waited = 0; spot.Text != null; waited += FrameTime)
        {
            string hindrance = Clickable.Find(spot.Text, out at);
            if (hindrance == null && at == before) break;
            if (hindrance != null && waited > Patience) throw now.Wrong(hindrance);

            before = hindrance == null ? at : new(-1);
            yield return FrameTime;
        }
        if (Screen.Cursor != Cursor.Locked) Devices.PointAt(at);
        yield return FrameTime;
    }

    IEnumerable<float> ClickAt(Spot spot)
    {
        foreach (float seconds in PointAt(spot)) yield return seconds;
        foreach (float seconds in Hold(KeyCode.Mouse0, Click)) yield return seconds;
        yield return Click;
    }

    IEnumerable<float> DragFrom(Spot from, Spot to, float seconds)
    {
        foreach (float passed in PointAt(to)) yield return passed;
        var end = Input.MousePosition;
        foreach (float passed in PointAt(from)) yield return passed;
        var start = Input.MousePosition;

        Devices.Press(KeyCode.Mouse0);
        yield return FrameTime;
        int frames = Math.Max((int)MathF.Round(seconds / FrameTime), 1);
        for (int i = 1; i <= frames; i++)
        {
            Devices.PointAt(Vector2.Lerp(start, end, i / (float)frames));
            yield return FrameTime;
        }
        Devices.Release(KeyCode.Mouse0);
        yield return Click;
    }
}
