namespace HollowHunt;

/// <summary>Doors that people close behind them. Hunters need a moment for those.</summary>
public static class Doors
{
    const float Thick = .05f, Gap = .012f, OpenAngle = -96;

    /// <summary>Metres to either side in which the door notices somebody, and from the floor to where one looks at it.</summary>
    const float Near = 1.1f, High = Usable.High;

    /// <summary>Metres from which on an opening takes two leaves.</summary>
    const float Widest = 1.7f;

    /// <summary>Where a wall has an opening. Some stand open already.</summary>
    public static void Door(this Site at, Material leaf, Opening hole)
    {
        bool isDouble = hole.Width > Widest, open = at.Luck(61) < .6f;
        float width = (hole.Width - .1f) / (isDouble ? 2 : 1) - (isDouble ? Gap / 2 : 0), height = hole.To - .05f;
        var (board, handles) = Meshes(width, height, hole.Round);
        List<SceneObject> parts = [];
        doorSystem door = new();
        // the second leaf is the first one, turned round
        foreach (int turn in isDouble ? (int[])[0, 180] : [0])
        {
            Vector3 hinge = new((turn == 0 ? -1 : 1) * (hole.Width - .1f) / 2, -High, 0);
            SceneObject opened = new("Opened") { Position = hinge, Angles = new(0, turn == 0 ? OpenAngle : turn - OpenAngle, 0) };
            SceneObject one = new("Leaf")
            {
                Position = hinge, Angles = new(0, turn, 0), Layer = GameLayers.Doors,
                Parts =
                [
                    new MeshRenderer { Mesh = board, Material = leaf },
                    new BoxCollider { Center = new(width / 2, height / 2, 0), Size = new(width, height, .1f) }, new DoorLeaf { door = door },
                    new SceneObject("Handles") { new MeshRenderer { Mesh = handles, Material = Stuffs.Steel, CastsShadows = false } },
                ],
            };
            door.doorsInfo.Add(new() { doorMesh = one, rotatedPosition = opened });
            parts.AddRange([one, opened]);
        }

        deviceStringAction prompt = Usable.Prompt("Door", "Open", "Close");
        door.movementType = doorSystem.doorMovementType.rotate;
        door.doorTypeInfo = doorSystem.doorType.button;
        door.openSpeed = 24;
        door.rotateInBothDirections = true;
        door.doorState = open ? doorSystem.doorCurrentState.opened : doorSystem.doorCurrentState.closed;
        (door.tagListToOpen, door.deviceStringActionManager) = (Passers.All, prompt);
        (door.openSound, door.closeSound) = (Hinges.Opens, Hinges.Closes);
        electronicDevice device = new() { useOnlyForTrigger = true, functionToUseDevice = { door.changeDoorsStateByButton } };
        // whoever else opens or shuts it, the hint says what it does next
        door.useEventOnOpenAndClose = true;
        door.openEvent = new() { device.reloadDeviceStringActionOnPlayer };
        door.closeEvent = new() { device.reloadDeviceStringActionOnPlayer };
        at.Prepare(Hinges.Opens, Hinges.Closes, Hinges.Shut, Hinges.Blow).Put(new("Door")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, High, 0),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, 1 - High, 0), Size = new(hole.Width, 1.6f, Near * 2) }, door, device, prompt,
                new SoundSource { NearDistance = 1.5f, FarDistance = 26 }, new Pushed(), .. parts,
            ],
        });
    }

    static readonly Dictionary<(float, float, float), (Mesh Board, Mesh Handles)> made = [];

    /// <summary>Doors of one size share them.</summary>
    static (Mesh Board, Mesh Handles) Meshes(float width, float height, float round)
    {
        lock (made)
            return made.TryGetValue((width, height, round), out var known) ? known
                : made[(width, height, round)] = round > 0 ? Bulkheads.Leaf(width, height, round) : (Board(width, height), Handles(width));
    }

    /// <summary>From the hinge along +X, with two sunken panels on either side.</summary>
    static Mesh Board(float width, float height)
    {
        // the edges of a panel slope gently: steep ones are thinner than a pixel and glitter
        const float frame = .13f, slope = .05f, sunk = .01f, face = Thick / 2;
        float split = height * .45f;
        float[] xs = [0, frame, width - frame, width], ys = [0, frame * 2, split - frame / 2, split + frame / 2, height - frame, height];
        MeshBuilder board = new();
        // what hides whatever lies behind the door
        board.Box(new(width / 2, height / 2 + Gap, 0), new(width - .01f, height - .01f, Thick / 5));
        foreach (int side in (int[])[0, 1])
        {
            board.At = Matrix4x4.CreateRotationY(side * MathF.PI) * Matrix4x4.CreateTranslation(width / 2, Gap, 0);
            for (int row = 0; row < 5; row++)
                for (int column = 0; column < 3; column++)
                {
                    var outer = Corners(xs[column], xs[column + 1], ys[row], ys[row + 1], face);
                    bool isPanel = column == 1 && row % 2 == 1;
                    var flat = isPanel ? Corners(xs[column] + slope, xs[column + 1] - slope, ys[row] + slope, ys[row + 1] - slope, face - sunk) : outer;
                    board.Quad(flat[0], flat[1], flat[2], flat[3]);
                    for (int i = 0; i < 4 && isPanel; i++) board.Quad(outer[i], outer[(i + 1) % 4], flat[(i + 1) % 4], flat[i]);
                }
            // the narrow sides: the far one and, halfway, the upper one
            Vector3 low = new(width / 2, 0, 0), high = low.WithY(height), deep = new(0, 0, face), wide = new(width, 0, 0);
            board.Quad(low - deep, high - deep, high + deep, low + deep).Quad(high + deep, high, high - wide, high + deep - wide);
        }
        return board.Build("Door");

        // clockwise from the lower left one, as seen from ahead
        Vector3[] Corners(float left, float right, float low, float high,
            float z) => [new(width / 2 - left, low, z), new(width / 2 - left, high, z), new(width / 2 - right, high, z), new(width / 2 - right, low, z)];
    }

    static Mesh Handles(float width)
    {
        MeshBuilder both = new();
        foreach (int side in (int[])[-1, 1])
        {
            float z = side * (Thick / 2 + .05f);
            both.Box(new(width - .07f, 1.04f, side * Thick / 2), new(.045f, .2f, .012f)).Cylinder(new(width - .07f, 1.06f, 0), new(width - .07f, 1.06f, z),
                .01f, sides: 8).Cylinder(new(width - .065f, 1.06f, z), new(width - .19f, 1.06f, z), .011f, sides: 8);
        }
        return both.Build("Handles");
    }
}

/// <summary>
/// A leaf stops bodies only once it rests and nobody stands in it, so it presses nobody into a wall. An open one only
/// hides what is behind it.
/// </summary>
public class DoorLeaf : Behaviour
{
    const int Bodies = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;

    public doorSystem door;

    BoxCollider board;

    /// <summary>The one that is shut between two places, if any is.</summary>
    public static doorSystem ShutBetween(Vector3 from, Vector3 to) =>
        Physics.Line(from, to, out var hit, 1 << GameLayers.Doors, triggers: false) ? hit.Collider?.Get<DoorLeaf>()?.door : null;

    protected override void OnStart()
    {
        board = Get<BoxCollider>();
        SceneObject.Layer = door.doorState == doorSystem.doorCurrentState.opened ? GameLayers.OpenDoors : GameLayers.Doors;
    }

    protected override void OnPhysicsStep()
    {
        if (door.enter || door.exit)
        {
            SceneObject.Layer = GameLayers.SwingingDoors;
            return;
        }
        if (SceneObject.Layer != GameLayers.SwingingDoors
            || Physics.TouchesBox(Transform.ToWorldPoint(board.Center), board.Size / 2, Transform.Rotation, Bodies, triggers: false)) return;

        SceneObject.Layer = door.isDoorOpened() ? GameLayers.OpenDoors : GameLayers.Doors;
    }
}

/// <summary>Whoever wanders only leans on a closed door. Those who hunt throw themselves against it, and the second blow opens.</summary>
public class Pushed : Behaviour
{
    /// <summary>Seconds that it holds up whoever is after somebody while it is closed.</summary>
    public float Holds { get; init; } = Shoulders;

    /// <summary>Seconds that it holds up one that only looks for somebody, at most, and one that wanders.</summary>
    const float Shoulders = .85f, Leans = .3f;

    /// <summary>As the shoulder comes, in <see cref="Clips.Ram"/>.</summary>
    const float FirstBlow = .35f, BetweenBlows = .4f;

    /// <summary>Degrees by which a blow moves the leaf, how soon that fades, the same for one that is only tried, and how fast it trembles.</summary>
    const float Jolt = 2.6f, Fades = 14, Rattles = 4, Trembles = 70;

    /// <summary>Seconds for which it may step aside, as one does who looks for a way round.</summary>
    const float Patience = .6f;

    /// <summary>Metres from the leaf within which one pushes it.</summary>
    const float Touch = .75f;

    /// <summary>How much louder a handle is for whoever listens to nothing else.</summary>
    const float Loudly = 2;

    /// <summary>How many times as fast it flies open as it is opened.</summary>
    const float Burst = 3;

    doorSystem door;
    bool closes;
    AINavMesh hunter;
    float pushed, nextBlow, lastPush, struckFrom, fades, struckAt = float.NegativeInfinity;

    /// <summary>Whoever wanders, or comes after a friend, only lays a hand on it.</summary>
    bool IsCalm => hunter.patrolling || hunter.SceneObject.Tag == Passers.Friend;

    bool IsAfterSomebody => hunter.Get<findObjectivesSystem>() is { } mind && mind.isOnSpotted();

    protected override void OnStart() => door = Get<doorSystem>();

    protected override void OnFrame()
    {
        if (door.isDoorOpened()) door.setNormalVelocity();
        if (closes && door.isDoorClosed()) Get<SoundSource>().PlayOnce(Hinges.Shut);
        closes = door.exit;
        // no door may swing between a killer's face and its victim
        bool isShut = door.charactersInside && door.isDoorClosed() && hunter is not { moveNavMeshPausedDuringAction: true };
        if (isShut && Pusher() is { } now) (hunter, lastPush) = (now, Time.Now);
        if (!isShut || hunter == null || Time.Now > lastPush + Patience)
        {
            if (hunter != null && isShut) Rest();
            if (door.isDoorClosed()) Tremble();
            hunter = null;
            pushed = 0;
            nextBlow = FirstBlow;
            return;
        }

        if (pushed == 0 && !IsCalm) hunter.Get<Animator>().CrossFade("Ram", .1f, 0);
        pushed += Time.FrameTime;
        if (pushed >= nextBlow)
        {
            nextBlow += BetweenBlows;
            if (!IsCalm) Strike(hunter.Transform.Position, Fades);
            Get<SoundSource>().PlayOnce(Hinges.Blow, .9f);
        }
        Tremble();
        if (pushed < (IsCalm ? Leans : IsAfterSomebody ? Holds : MathF.Min(Holds, Shoulders))) return;

        door.currentPlayerTransform = hunter.Transform;
        if (!IsCalm) door.openSpeed *= Burst;
        door.openDoors();
    }

    /// <summary>Somebody only presses its handle, and it gives way as far as the bolt.</summary>
    public void Try(Vector3 from)
    {
        Strike(from, Rattles);
        Get<SoundSource>().PlayOnce(Hinges.Locked, Loudly);
    }

    void Strike(Vector3 from, float fading)
    {
        (struckAt, fades) = (Time.Now, fading);
        struckFrom = MathF.Sign(Transform.ToLocalPoint(from).Z);
    }

    /// <summary>The leaf gives way a little, and springs back.</summary>
    void Tremble()
    {
        float since = Time.Now - struckAt;
        if (since > 1) return;

        float turn = Jolt * MathF.Exp(-since * fades) * MathF.Cos(since * Trembles) * struckFrom;
        for (int i = 0; i < door.doorsInfo.Count; i++)
            door.doorsInfo[i].doorMesh.Transform.LocalRotation = Quaternion.Euler(0, i * 180 + (i == 0 ? turn : -turn), 0);
    }

    void Rest()
    {
        for (int i = 0; i < door.doorsInfo.Count; i++) door.doorsInfo[i].doorMesh.Transform.LocalRotation = Quaternion.Euler(0, i * 180, 0);
    }

    AINavMesh Pusher()
    {
        foreach (var character in door.characterList)
            if (character != null && character.Get<AINavMesh>() is { } legs && Pushes(legs)) return legs;
        return null;
    }

    bool Pushes(AINavMesh legs)
    {
        var at = Transform.ToLocalPoint(legs.Transform.Position);
        // however slowly it goes
        var way = Transform.ToLocalDirection(legs.currentMovementDirection).Normalized;
        return MathF.Abs(at.Z) < Touch && way.Z * -MathF.Sign(at.Z) > .35f;
    }
}
