namespace HollowHunt;

/// <summary>Devices that one steps up to and looks at closely, and what they open.</summary>
static class Closely
{
    static readonly Material gilding = new() { Surface = SurfaceKind.Metal, Color = new(.85f, .62f, .22f), Metal = .9f, Shine = .7f };

    /// <summary>Stands on the floor, with the user behind the spot. The view and all parts are measured from a height at which one looks at things.</summary>
    /// <param name="used">At the beginning and at the end of each use.</param>
    /// <param name="pointed">One works it with the pointer, which keys move for those without a mouse.</param>
    public static SceneObject Device(this Site at, string name, string action, SceneObject view, EventList used, bool pointed,
        params ReadOnlySpan<EngineObject> parts)
    {
        deviceStringAction prompt = Usable.OnWall(name, action, "Step back");
        moveCameraToDevice eyes = new()
        {
            cameraPosition = view, ignoreFBAActiveIfDisablePlayerMesh = true, fixedLerpMovementSpeed = 2.4f, disableAllDynamicUIElements = false,
            disableSecondaryPlayerHUD = false
        };
        electronicDevice device = new()
        {
            useMoveCameraToDevice = true, cameraMovementManager = eyes, stopUsingDeviceWhenUnlock = true, disableAndRemoveDeviceWhenUnlock = true,
            functionToUseDevice = used
        };
        PointedAt pointer = new() { device = device, Enabled = pointed };
        device.TellsWayBack(prompt);
        device.eventOnStartUsingDevice.Add(pointer.Begin);
        device.eventOnStopUsingDevice.Add(pointer.End);
        return at.Put(new(name)
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, 0),
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, 1 - Usable.High, -.55f), Size = new(1.3f, 1.8f, 1.5f) }, device, prompt, eyes, pointer,
                new SoundSource { NearDistance = 1.5f, FarDistance = 22 }, view, .. parts],
        });
    }

    /// <summary>Whoever has solved it steps back and turns to what opens then.</summary>
    public static LooksAtIt LooksAt(this SceneObject device, Transform opens, EventList then)
    {
        SceneObject way = new("Way"), level = new("Level");
        LooksAtIt look = new()
        {
            device = device.Get<electronicDevice>(), eyes = device.Get<moveCameraToDevice>(), way = way.Transform, level = level.Transform,
            opens = opens, then = then
        };
        (look.eyes.playerCameraTransformFirstPerson, look.eyes.playerCameraTransformThirdPerson) = (way.Transform, way.Transform);
        (look.eyes.playerPivotTransformFirstPerson, look.eyes.playerPivotTransformThirdPerson) = (level.Transform, level.Transform);
        device.Add(look);
        device.Add(way);
        device.Add(level);
        return look;
    }

    /// <summary>A closet between two walls, the corner being the spot. What it answers slides its door aside.</summary>
    /// <param name="side">1 for a corner to the right of whoever looks into it.</param>
    public static simpleMoveObjectSystem Closet(this Site at, Material walls, float side, float height)
    {
        const float wide = 2.4f, deep = 1.7f, thick = .16f, door = 1.1f, high = 2.15f;
        // its front has the way in at the far end, seen from the corner
        float middle = -side * (wide - door / 2 - thick), rest = wide - door - thick;
        at.Block(walls, new(-side * rest / 2, height / 2, -deep), new(rest, height, thick), Ground.Wood);
        at.Block(walls, new(middle, (height + high) / 2, -deep), new(door, height - high, thick), Ground.Wood);
        at.Block(walls, new(-side * (wide - thick / 2), height / 2, -deep / 2), new(thick, height, deep + thick), Ground.Wood);
        at.At(-side * .7f, 0, -.7f).Trophy();

        simpleMoveObjectSystem mover = new() { movementSpeed = 1.1f };
        var leaf = at.At(middle, high / 2, -deep).Moving("Secret door",
            board => board.Box(Stuffs.Oak, default, new(door, high, .06f)).Box(gilding, new(-side * (door / 2 - .12f), 0, 0), new(.03f, .3f, .1f)),
            new Body { IsKinematic = true }, new BoxCollider { Size = new(door, high, .06f) }, mover);
        leaf.Layer = GameLayers.Doors;
        (mover.objectToMove, mover.targetPositionTransform) =
            (leaf.Transform, at.Put(new("Aside") { Position = new(middle + side * (door - .02f), high / 2, -deep + thick / 2 + .04f) }).Transform);
        return mover;
    }

    /// <summary>A sheet with something written on its front, and perhaps something on its back. It is taken up and turned.</summary>
    public static SceneObject Sheet(string name, string front, string back = "")
    {
        SceneObject paper = new("Paper") { Angles = new(90, 0, 0) };
        paper.Add(new SceneObject("Sheet")
        {
            Scale = new(.21f, .297f, .0015f), Parts = [new MeshRenderer { Mesh = Stage.Block, Material = Stuffs.Paper, CastsShadows = false }]
        });
        paper.Add(Written(front, 0));
        paper.Add(Written(back, 180));

        deviceStringAction prompt = Usable.Prompt(name, "Take a closer look", "Put it back");
        moveDeviceToCamera hand = new()
        {
            deviceGameObject = paper, distanceFromCamera = .42f, minZoomDistance = .26f, maxZoomDistance = .7f,
            zoomSpeed = .5f, layerToExaminateDevices = "Examined", activateExaminateObjectSystem = true, ignoreFBAActiveIfDisablePlayerMesh = true,
            disableInteractionTouchButtonOnUsingDevice = false, disableSecondaryPlayerHUD = false,
        };
        examineObjectSystem look = new()
        {
            objectTransform = paper.Transform, objectCanBeRotated = true, rotationSpeed = 22, zoomCanBeUsed = true,
            // DeviceKeys tells them
            activateActionScreen = false,
        };
        electronicDevice device = new() { useMoveCameraToDevice = true, deviceMovementManager = hand };
        device.TellsWayBack(prompt);
        return new(name)
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Parts = [new SphereCollider { IsTrigger = true, Radius = .6f }, device, prompt, hand, look, paper,
                DeviceKeys.Of(("Turn it", [DeviceKeys.Turning]), ("Move it away", [Puzzles.Farther]), ("Bring it near", [Puzzles.Nearer]),
                    ("As it was", [Puzzles.AsBefore]))]
        };
    }

    static SceneObject Written(string text, float yaw) => new("Words")
    {
        Position = new(0, 0, yaw == 0 ? -.0012f : .0012f), Angles = new(0, yaw, 0),
        Parts = [new WorldText { Text = text, Size = .019f, Sharpness = 110, Color = new(.08f, .05f, .04f), Font = Look.Titles }],
    };

    /// <summary>What is worth a closet of its own.</summary>
    static void Trophy(this Site at)
    {
        at.Block(Stuffs.Stone, new(0, .5f, 0), new(.5f, 1, .5f), Ground.Concrete).Tube(gilding, new(0, 1, 0), new(0, 1.04f, 0), .14f, sides: 20)
            .Tube(gilding, new(0, 1.04f, 0), new(0, 1.16f, 0), .05f, .03f, 12)
            .Ball(gilding, new(0, 1.3f, 0), new(.3f, .34f, .3f), 20);
        at.Put(new("Glow") { Position = new(0, 1.9f, -.3f), Parts = [new Light { Color = Lamps.Warm, Intensity = 3, Range = 4 }] });
    }
}

/// <summary>Lets keys move the pointer of whoever uses the device.</summary>
public class PointedAt : Behaviour
{
    public electronicDevice device;

    PointerKeys keys;

    public void Begin()
    {
        keys = Enabled ? device.getCurrentPlayer()?.Get<PointerKeys>() : null;
        keys?.Begin();
    }

    public void End() => keys?.End();
}

/// <summary>Shows what a device has opened to the one who did it, if he is still there.</summary>
public class LooksAtIt : Behaviour
{
    /// <summary>Seconds for which one hears that it was right, and in which one turns.</summary>
    const float Hears = .9f, Turns = .5f;

    public electronicDevice device;
    public moveCameraToDevice eyes;
    public Transform way, level, opens;
    public EventList then;

    public void Begin() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.Seconds(Hears);
        if (device is { usingDevice: true, currentPlayer: { } who })
        {
            var there = opens.Position - who.Transform.Position;
            way.Rotation = Quaternion.Look(there.WithY(0));
            level.LocalRotation = Quaternion.Euler(MathF.Atan2(Usable.High - there.Y, there.WithY(0).Length()) * Maths.Degrees, 0, 0);
            eyes.setPlayerCameraRotationOnExit = true;
            device.cancelUseElectronicDevice();
            eyes.setPlayerCameraRotationOnExit = false;
            yield return Wait.Seconds(Turns);
        }
        then.Call();
    }
}
