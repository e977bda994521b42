namespace HollowHunt.Tests;

/// <summary>Presses whatever key and button the page of all keys tells him of.</summary>
partial class Everyman
{
    const int Pad = 1;

    /// <summary>How he takes up what he may have in his hands.</summary>
    static readonly string[] hands = ["", "key Quote; wait 1", "key Tab; wait 1.4"];

    /// <summary>These take something that he hasn't got as he stands there: a walk, a thing, a wall, somebody, a second weapon, a view from near.</summary>
    static readonly HashSet<string> needing =
    [
        KeyNames.Run, "Walk Slowly", KeyNames.Use, "Take it, put it down, hold to throw", "Lift all around, then hold to throw", "Whistle for my mount",
        "Step onto the wall", "Hurry a speaker", "Keep your eyes on somebody", "Fight on freely, or in turns", "Take control or let go",
        "Take it in your teeth, let it go", "Next weapon", "Previous weapon", "Choose a gun", "A gun in each hand, or one again", "Reload", "Drop or throw",
        "Use what is below the barrel", "The tool's other use", "Another kind of arrow", "Camera Farther",
    ];

    /// <summary>Seconds in which he hears what is to be heard in any case: his breath, his clothes, the floor.</summary>
    const float Listens = 12;

    readonly HashSet<string> heard = [], usual = [];

    /// <summary>Whatever his page of keys tells of and does nothing at all, whatever he has in his hands.</summary>
    public IEnumerable<string> PressAll()
    {
        HashSet<string> told = [], answered = [];
        var begins = Mixer.Begins;
        // what lies below him is farther away
        Mixer.Begins = (sound, metres) => { if (metres < Up / 2) heard.Add(sound.Name); };
        // of two players the other one has it
        foreach (bool byPad in playerController.All.Count(static one => one.IsPlayed) > 1 ? (bool[])[false] : [false, true])
            foreach (string takes in hands)
            {
                Enter();
                string calm = Prepare(takes, byPad);
                heard.Clear();
                Run(Listens);
                usual.UnionWith(heard);
                foreach (var action in inputManager.Instance.multiAxesList.Where(static page => page.multiAxesEditPanelActive)
                    .SelectMany(static page => page.axes).Where(action => IsTold(action, byPad)).ToArray())
                {
                    string name = byPad ? $"{action.Name} by gamepad" : action.Name;
                    if (needing.Contains(action.Name) || answered.Contains(name)) continue;

                    told.Add(name);
                    if (!IsThere || Prepare(takes, byPad) != calm)
                    {
                        Enter();
                        calm = Prepare(takes, byPad);
                    }
                    if (DoesAnything(action, byPad)) answered.Add(name);
                }
            }
        Mixer.Begins = begins;
        return told.Except(answered);
    }

    bool IsTold(inputManager.Axes action, bool byPad) => action.showActionInRebindPanel && action.HasUse(hub)
        && (byPad ? action.joystickButton != inputManager.joystickButtons.None && action.ButtonDuring.Meets(hub.Now & ~While.EitherRow)
            : action.key != KeyCode.None && action.During.Meets(hub.Now));

    string Prepare(string takes, bool byPad)
    {
        Rest();
        if (takes != "" && (hub.Now & While.Armed) == 0) Play(takes);
        if (byPad) Play("axis RightX .3 .1; wait .3");
        return $"{hub.Now & ~While.Playing} {hub.mainPlayerCamera.currentStateName} {hub.mainPlayerCamera.mainCamera.FieldOfView:0}";
    }

    bool DoesAnything(inputManager.Axes action, bool byPad)
    {
        bool second = byPad && (action.ButtonDuring & While.EitherRow) == While.WithBumper;
        if (second) PadButtons.Hold(Pad, inputManager.Instance.secondRowButton, true);
        var before = Sees();
        heard.Clear();
        Press(true);
        Run(.3f);
        bool does = Sees().IsOther(before);
        Press(false);
        Run(.5f);
        does |= Sees().IsOther(before) || heard.Any(sound => !usual.Contains(sound));
        Devices.ReleaseAll();
        return does;

        void Press(bool down)
        {
            if (byPad) PadButtons.Hold(Pad, action.joystickButton, down);
            else if (down) Devices.Press(action.key);
            else Devices.Release(action.key);
        }
    }

    /// <summary>All that he could notice.</summary>
    Sight Sees() => new(string.Join(' ', (object[])
    [
        hub.Now & ~While.Playing, Body.Claims, Body.crouching, Time.Scale, Screen.Cursor, Lamp?.Enabled,
        .. Enumerable.Range(0, Body.animator.LayerCount).Select(layer => Body.animator.CurrentState(layer).Name),
        .. Clickable.All.Select(static control => control.Text), Scenes.FindAll<Label>().Count(static label => label.ActiveAndEnabled),
    ]), [Eye.Forward, Eye.Position - Body.Transform.Position, Body.Transform.Position, new(hub.mainPlayerCamera.mainCamera.FieldOfView / 10, 0, 0)]);

    readonly record struct Sight(string What, Vector3[] Where)
    {
        /// <summary>Metres that somebody sways who only stands there.</summary>
        const float Sways = .05f;

        public bool IsOther(Sight than) => What != than.What || Where.Zip(than.Where).Any(static pair => Vector3.Distance(pair.First, pair.Second) > Sways);
    }
}
