namespace HollowHunt;

/// <summary>
/// Plays what a text says, one step a line, through the same devices as a player. The game's own time passes meanwhile,
/// sixty frames a second.
/// </summary>
/// <example><code>
/// key W 2             # holds a key for two seconds
/// click "Continue"    # a button by what is written on it
/// tell                # where the player is, and what holds him up
/// view side 3
/// row stride 8 .1     # eight pictures, a tenth of a second apart, in one sheet
/// </code></example>
public sealed partial class Hands
{
    public const float FrameTime = 1 / 60f;

    /// <summary>Seconds for which a key is held, the mouse moved and a button held, if nothing else is said; and how long a drag takes.</summary>
    const float Tap = .1f, Click = .06f, Drag = .3f;

    /// <summary>The one that he walks and turns with.</summary>
    const int Gamepad = 1;

    readonly List<(Step Step, IEnumerable<float> Doing)> steps = [];
    IEnumerator<float> doing;
    readonly Whereabouts who = new();
    Step now;
    int rest, line;

    /// <summary>Where what is told goes.</summary>
    public Action<string> Says = static _ => { };

    public Hands(string text) => Read(text);

    /// <summary>More steps, once those before them are done or one of them has failed.</summary>
    public void Read(string text)
    {
        steps.Clear();
        foreach (string each in text.Split('\n'))
        {
            Step step = new(each, ++line);
            if (step.IsEmpty) continue;

            steps.Add((step, Read(step)));
            if (step.HasMore) throw step.Wrong("there is more than this step understands");
        }
        doing = Play().GetEnumerator();
    }

    /// <summary>Before each frame; false when all is done.</summary>
    public bool GoOn()
    {
        who.Follow();
        Listen();
        FreePointer();
        while (rest <= 0)
        {
            if (!TakesStep())
            {
                KeepHeard();
                return false;
            }

            rest = (int)MathF.Round(doing.Current / FrameTime);
        }
        rest--;
        return true;
    }

    /// <summary>One that fails leaves nobody walking.</summary>
    bool TakesStep()
    {
        try
        {
            return doing.MoveNext();
        }
        catch (HandsException)
        {
            LetGoOfSteps();
            Turn(default);
            throw;
        }
    }

    IEnumerable<float> Play()
    {
        foreach (var (step, doing) in steps)
        {
            now = step;
            foreach (float seconds in doing) yield return seconds;
        }
    }

    /// <summary>What a step does; it yields the seconds until it goes on.</summary>
    IEnumerable<float> Read(Step step) => step.What switch
    {
        "key" => Hold(step.Key(), step.Time(Tap)),
        "type" => Type(step.Text("a text")),
        "down" => Do(step.Key(), static key => Devices.Press(key)),
        "up" => Do(step.Key(), Devices.Release),
        "wait" => [step.Time()],
        "mouse" => MoveMouse(new(step.Number(), step.Number()), step.Time(Tap)),
        "wheel" => TurnWheel(step.Number()),
        "point" => PointAt(step.Spot()),
        "click" => ClickAt(step.Spot()),
        "drag" => DragFrom(step.Spot(), step.Spot(), step.Time(Drag)),
        "pad" => HoldOnPad(step.Gamepad(), step.Named<GamepadButton>(), step),
        "axis" => Tilt(step.Gamepad(), step.Named<GamepadAxis>(), step.Number(), step.HasMore ? step.Time() : null),
        "plug" => Do(step.Gamepad(), Plug),
        "unplug" => Do(step.Gamepad(), Devices.Disconnect),
        "at" => Put(new(step.Number(), step.Number(), step.Number()), step.HasMore ? step.Number() : null),
        "hurt" => Do(step.Number(), Hurt),
        "learn" => Do(this, static hands => Learning.LearnAll(hands.Player.SceneObject)),
        "limp" => Do(this, static hands => hands.Player.Get<playerComponentsManager>().mainRagdollActivator.damageToFall()),
        "walk" => WalkTo(step.Number(), step.Number()),
        "look" => LookAt(new(step.Number(), step.Number(), step.Number())),
        "fight" => Fight(),
        "tell" => Tell(),
        "hear" => Hear(step.Text("a name")),
        "view" => Do(Viewpoint.Read(step), chosen => view = chosen),
        "picture" => TakePicture(step.Text("a name")),
        "row" => TakeRow(step.Text("a name"), (int)step.Number(), step.Time()),
        _ => throw step.Wrong("there is no such step, only key, type, down, up, wait, mouse, wheel, point, click, drag, pad, axis, "
            + "plug, unplug, at, learn, hurt, limp, walk, look, fight, tell, hear, view, picture and row"),
    };

    static IEnumerable<float> Do<T>(T with, Action<T> what)
    {
        what(with);
        yield break;
    }

    /// <summary>And confirms it.</summary>
    static IEnumerable<float> Type(string text)
    {
        foreach (char typed in text + "\n")
        {
            Devices.Type(typed);
            yield return FrameTime * 2;
        }
    }

    static IEnumerable<float> Hold(KeyCode key, float seconds)
    {
        Devices.Press(key);
        yield return seconds;
        Devices.Release(key);
    }

    static void Plug(int gamepad) => Devices.Connect(gamepad, "Gamepad");

    /// <summary>For so long, or "down" until it is let "up".</summary>
    static IEnumerable<float> HoldOnPad(int gamepad, GamepadButton button, Step step)
    {
        bool stays = step.Says("down"), ends = step.Says("up");
        return Hold(stays || ends ? 0 : step.Time(Tap));

        IEnumerable<float> Hold(float seconds)
        {
            Plug(gamepad);
            if (!ends) Devices.Press(gamepad, button);
            if (seconds > 0) yield return seconds;
            if (!stays) Devices.Release(gamepad, button);
        }
    }

    /// <summary>Stays there unless it is said for how long.</summary>
    static IEnumerable<float> Tilt(int gamepad, GamepadAxis axis, float value, float? seconds)
    {
        Plug(gamepad);
        Devices.Move(gamepad, axis, value);
        if (seconds is not { } time) yield break;

        yield return time;
        Devices.Move(gamepad, axis, 0);
    }

    IEnumerable<float> Put(Vector3 place, float? yaw)
    {
        _ = Player;
        who.Put(place, yaw);
        yield return FrameTime;
    }

    void Hurt(float points)
    {
        if (Time.Scale == 0) throw now.Wrong("nobody is hurt while time stands still");

        var body = Player.Transform;
        body.SceneObject.Get<health>().Receive(new(points, body.Forward, body.Position + body.Up));
    }

    IEnumerable<float> Tell()
    {
        Says(who.Tell());
        yield break;
    }

    playerController Player => who.Player ?? throw now.Wrong("there is no player here");
}
