namespace HollowHunt;

/// <summary>Goes where one clicks, uses what one clicks, and strikes whom one clicks.</summary>
sealed class PointAndClick : Capability
{
    public static readonly SceneRecipe Recipe = new("Point and click", () => Yard.Build(new PointAndClick(), new CloseCombat()));

    static readonly Material
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .3f, .2f), Wear = .4f },
        stone = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .42f, .36f), SecondColor = new(.4f, .34f, .3f), Size = .8f };

    public override string Name => "Point and click";
    public override string Hint => "Click the ground, the door or the man; hold the right button to look";
    public override string HintOnGamepad => "Point with the right stick, click with A: the ground, the door or the man";

    public override KeyAction[] Keys =>
    [
        new("Go by clicks or by keys", KeyCode.F2)
        {
            During = While.OnFoot | While.Flying | While.Playing, Pressed = c => new() { c.mainPlayerNavMeshSystem.inputSwitchPointAndClick }
        }
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        Label name = new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, TakesPointer = false };
        LineRenderer line = new() { StartWidth = .05f, EndWidth = .05f, Enabled = false };
        SoundSource answer = new() { Sound = Signals.Press, Spatial = 0, Group = SoundGroup.Effects, Volume = .7f },
            refusal = new() { Sound = Signals.Refused, Spatial = 0, Group = SoundGroup.Effects };
        SceneObject goal = Ring("Goal of a click", .28f, new Color(1, .55f, .25f) * 1.6f);
        playerNavMeshSystem clicks = new()
        {
            layerForGround = GameLayers.Ground, layerToPress = 1 << GameLayers.Leaves,
            layerToFindGround = GameLayers.Ground, layerForElements = 1 << GameLayers.Knobs, maxSurfaceAngle = 50,
            searchCorrectSurfaceOnHighAngle = true, useCheckHoverPointAndClickElements = true, transformToFollow = goal.Transform, lineRenderer = line,
            usePointAndClickPanel = true, disablePointAndClickPanelOnSurfacePressed = true, useElementNameText = true, elementNameText = name,
            useDeviceButtons = true, eventOnTargetSelected = { answer.Play }, eventOnTargetRefused = { refusal.Play },
        };
        SceneObject starts = Pieces.MainButton("Open", clicks.startToUseDevice), stops = Pieces.MainButton("Cancel", clicks.stopToUseDevice),
            panel = new("What was clicked")
            {
                Pane.At(Align.Bottom, 0, 60, 360, 60), new Column { Margin = 14, Gap = 10 }, new FitContent { Width = false },
                new Image { Color = Look.Soot.WithAlpha(.6f), Radius = Look.Radius * 2 }, new SceneObject("Name") { new Pane(), name }, starts, stops,
            };
        clicks.pointAndClickPanel = panel;
        (clicks.startUseDeviceButton, clicks.stopToUseDeviceButton) = (starts, stops);
        (clicks.startUseDeviceButtonText, clicks.stopToUseDeviceButtonText) =
            (starts.GetBelow<Label>(inactiveToo: true), stops.GetBelow<Label>(inactiveToo: true));
        panel.Active = starts.Active = stops.Active = false;
        player.Add(new SceneObject("Clicks") { new Canvas { Order = 4 }, panel });
        player.Add(new SceneObject("Way to a click") { line, answer, refusal });
        character.Add(clicks);
        character.Add(new Clickables { clicks = clicks, ring = Ring("Pointed at", .5f, new Color(.5f, .8f, 1) * 1.4f) });
    }

    public override void Connect(playerComponentsManager character) => Controls.GivePointer(character);

    static SceneObject Ring(string name, float radius, Color color)
    {
        Site own = new();
        const int parts = 20;
        for (int i = 0; i < parts; i++)
            own.Turned(i * 360f / parts).Tube(Stuffs.Glow(color), new(-radius * .16f, .03f, radius), new(radius * .16f, .03f, radius), .014f, sides: 5);
        return new(name) { own.Finish() };
    }

    public override Corner Corner => new(14, 12, at =>
    {
        // round a wall to a shed with a door, and to somebody who can take a blow
        at.Block(stone, new(-1.5f, .7f, 4), new(6, 1.4f, .4f)).Block(stone, new(4.6f, .7f, 5.6f), new(.4f, 1.4f, 3.6f));
        const float wide = 1.3f, high = 2.15f, panel = 1.5f;
        at.At(-3.4f, 0, 8).Door(Stuffs.Oak, new(wide, 0, high));
        foreach (int side in (int[])[-1, 1])
            at.Block(planks, new(-3.4f + side * (wide + panel) / 2, high / 2, 8), new(panel, high, .2f), Ground.Wood);
        at.Block(planks, new(-3.4f, high + .1f, 8), new(wide + panel * 2, .2f, .2f), Ground.Wood);
        at.Put(StandIn.Make(Survivor.Creature, new(2.4f, 0, 8)));
    });
}

/// <summary>Whatever the player could use or fight can be clicked while he goes by clicks.</summary>
public class Clickables : Behaviour
{
    /// <summary>Seconds after which it looks for what has come since.</summary>
    const float Looks = 1.5f;

    public playerNavMeshSystem clicks;
    /// <summary>Lies under what the pointer is on.</summary>
    public SceneObject ring;

    static readonly Box body = new(new(-.4f, 0, -.4f), new(.4f, 1.8f, .4f));

    readonly HashSet<SceneObject> known = [];
    readonly CanvasGroup hint = new();
    float due;

    protected override void OnStart()
    {
        ring.Active = false;
        Scenes.Current.Add(ring);
        clicks.devicesManager?.iconButton?.Add(hint);
    }

    protected override void OnFrame()
    {
        // one prompt at a time
        hint.Opacity = clicks.pointAndClickPanel.Active ? 0 : 1;
        if (!clicks.playerNavMeshEnabled)
        {
            ring.Active = false;
            return;
        }
        if (Time.Now < due) return;

        due = Time.Now + Looks;
        foreach (var prompt in Scenes.FindAll<deviceStringAction>())
            if (prompt.Get<Collider>() != null && known.Add(prompt.SceneObject))
            {
                pointAndClickElement use = new() { objectToUse = prompt.SceneObject, useElementTextInfo = true, disablePanelAfterUse = true };
                // whoever can be spoken to isn't struck, wherever one clicks him
                if (prompt.GetAbove<playerController>() is not { usedByAI: true } person) Mark(prompt.SceneObject, Seen(prompt.SceneObject), use);
                else if (known.Add(person.SceneObject)) Mark(person.SceneObject, body, use);
            }
        foreach (var who in Scenes.FindAll<playerController>())
            if (who.usedByAI && known.Add(who.SceneObject))
                Mark(who.SceneObject, body, new()
                {
                    objectToUse = who.SceneObject, elementType = pointAndClickElement.typeOfObject.enemy,
                    activateElementEvent = { Strike }, deactivateElementEvent = { Strike }
                });
    }

    /// <summary>All that is drawn of it, as it sees itself; what is very large is clicked where one stands to use it.</summary>
    static Box Seen(SceneObject thing)
    {
        const float least = .25f, most = 6;
        var own = thing.Transform.ToLocalPoint(thing.Get<Collider>().Bounds.Center);
        if (!Matrix4x4.Invert(thing.Transform.ToWorld, out var back)) return new Box(own, own).Grown(least);

        var parts = from drawn in thing.GetAllBelow<MeshRenderer>() where drawn.Mesh != null select drawn.Mesh.Bounds.Moved(drawn.Transform.ToWorld * back);
        var all = parts.Aggregate(default(Box?), static (sum, part) => sum?.With(part) ?? part);
        return all is { } seen && MathF.Max(seen.Size.X, MathF.Max(seen.Size.Y, seen.Size.Z)) < most
            ? seen with { Min = Vector3.Min(seen.Min, seen.Center - new Vector3(least)), Max = Vector3.Max(seen.Max, seen.Center + new Vector3(least)) }
            : new Box(own, own).Grown(least * 2);
    }

    void Mark(SceneObject thing, Box seen, pointAndClickElement element)
    {
        SceneObject mark = new("To click")
        {
            Layer = GameLayers.Knobs, Position = seen.Center, Parts = [element, new BoxCollider { IsTrigger = true, Size = seen.Size }]
        };
        thing.Add(mark);
        element.positionForNavMesh = mark.Transform;
        element.useEventsOnHover = true;
        element.eventOnHoverOn.Add(PointAt, element);
        element.eventOnHoverOff.Add<pointAndClickElement>(PointAt, null);
    }

    void PointAt(pointAndClickElement element)
    {
        ring.Active = element != null;
        if (element == null) return;

        var middle = element.Transform.Position;
        ring.Transform.Position = Physics.Ray(middle, -Vector3.UnitY, out var ground, 4, GameLayers.Ground, triggers: false) ? ground.Point : middle;
    }

    void Strike() => StartRoutine(Blow());

    IEnumerator<Wait> Blow()
    {
        const float raises = .4f;
        if (Get<FightingHands>() is not { } fists) yield break;

        if (!fists.combat.currentPlayerMode)
        {
            fists.RaiseOrLower();
            yield return Wait.Seconds(raises);
        }
        // clicks don't strike, unless it is meant
        var who = Get<playerController>();
        who.playerNavMeshEnabled = false;
        fists.Strike();
        yield return Wait.Frame;
        who.playerNavMeshEnabled = clicks.playerNavMeshEnabled;
    }
}
