namespace HollowHunt;

/// <summary>Places to disappear in, while those who didn't see it pass by.</summary>
public static class Hideouts
{
    /// <summary>What a gap looks like into which no lamp shines.</summary>
    public static readonly Material Black = Stuffs.Glow(new(.006f, .006f, .007f));

    /// <summary>White silk, which shows even in the dark.</summary>
    public static readonly Material Silk = Stuffs.Glow(new(.36f, .35f, .31f));

    /// <summary>One can get in here; the spot is on the floor before it, with the back to it.</summary>
    /// <param name="eyes">Where the one inside looks out.</param>
    /// <param name="view">What is close before the eyes then, if anything.</param>
    /// <param name="sideways">Degrees to either side.</param>
    public static Site Hideout(this Site at, Vector3 eyes, SceneObject view = null, float sideways = 38)
    {
        view ??= new("Nothing");
        SceneObject look = new("Look"), pivot = new("Pivot") { Position = eyes - new Vector3(0, Usable.High, 0), Parts = [look] };
        view.Transform.LocalPosition = pivot.Transform.LocalPosition;
        // or whoever looks in would be a shadow without a face
        foreach (int side in (int[])[-1, 1])
            view.Add(new SceneObject("Glimmer")
            {
                Position = new(side * .26f, -.08f, .11f), Parts = [new Light { Color = new(.8f, .9f, 1), Intensity = .22f, Range = .8f }]
            });
        view.Active = false;

        deviceStringAction prompt = Usable.Prompt("Hiding place", "Hide", "Come out");
        prompt.checkIfObstacleBetweenDeviceAndPlayer = true;
        // one comes out facing the room
        SceneObject way = new("Way Out");
        moveCameraToDevice camera = new()
        {
            cameraPosition = look, ignoreFBAActiveIfDisablePlayerMesh = true, unlockCursor = false, fixedLerpMovementSpeed = 3,
            setPlayerCameraRotationOnExit = true, playerCameraTransformThirdPerson = way.Transform, playerPivotTransformThirdPerson = way.Transform,
            playerCameraTransformFirstPerson = way.Transform, playerPivotTransformFirstPerson = way.Transform,
            alignPlayerWithCameraRotationOnStopUseDevice = true, disableAllDynamicUIElements = false, disableSecondaryPlayerHUD = false,
        };
        hideCharacterFixedPlaceSystem place = new()
        {
            cameraTransform = look.Transform, pivotTransform = pivot.Transform, activateActionScreen = false,
            rotationSpeed = 1.2f, smoothCameraRotationSpeed = 14, rangeAngleX = new(-14, 22), rangeAngleY = new(-sideways, sideways), cameraCanMove = false,
            zoomEnabled = true, zoomSpeed = 110, maxZoom = 30,
        };
        Hidden hidden = new() { place = place, view = view };
        electronicDevice device = new()
        {
            useMoveCameraToDevice = true, cameraMovementManager = camera, functionToUseDevice = { place.enableOrDisableHideState },
            useEventOnStartUsingDevice = true, useEventOnStopUsingDevice = true, eventOnStartUsingDevice = { { prompt.changeActionName, true }, hidden.Begin },
            eventOnStopUsingDevice = { { prompt.changeActionName, false }, hidden.End },
        };
        at.Prepare(Hinges.Opens, Hinges.Shut).Put(new("Hideout")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, 0),
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, 1 - Usable.High, 0), Size = new(.6f, 1.6f, .5f) }, device, prompt, camera, place,
                hidden, new SoundSource { NearDistance = 1, FarDistance = 14 }, pivot, way, view],
        });
        return at;
    }

    /// <summary>Hangs wherever somebody has hidden before, and can be seen from the other end of a room.</summary>
    public static Site Ribbon(this Site at, Vector3 knot)
    {
        var here = at.At(knot);
        here.Ball(Silk, default, new(.05f, .04f, .03f), 6);
        foreach (int side in (int[])[-1, 1])
            here.Turned(roll: side * at.Luck(7, 16, side + 1)).Box(Silk, new(0, -.13f, .004f * side), new(.034f, .26f, .003f))
                .At(0, .01f, 0).Turned(roll: side * 52).Box(Silk, new(0, .04f, 0), new(.03f, .08f, .012f));
        return at;
    }

    /// <summary>What whoever is found sees of the walls around him, close before the eyes.</summary>
    public static SceneObject Gap()
    {
        const float ahead = .12f, half = .078f;
        MeshBuilder walls = new();
        foreach (int side in (int[])[-1, 1])
            walls.Box(new(side * (half + .1f), 0, ahead), new(.2f, .3f, .004f)).Box(new(side * half, 0, ahead), new(.004f, .3f, .03f));
        return new("Gap") { new MeshRenderer { Mesh = walls.Build("Gap"), Material = Stuffs.Dark, CastsShadows = false } };
    }

    /// <summary>The slits of a locker's door, close before the eyes.</summary>
    public static SceneObject Slits()
    {
        const float ahead = .1f;
        MeshBuilder door = new();
        for (int i = -2; i <= 2; i++) door.Box(new(0, i * .034f, ahead), new(.3f, .02f, .004f));
        foreach (int side in (int[])[-1, 1])
            door.Box(new(0, side * .33f, ahead), new(.4f, .5f, .004f)).Box(new(side * .17f, 0, ahead), new(.06f, .3f, .004f))
                .Box(new(side * .19f, 0, 0), new(.004f, .8f, .3f));
        return new("Slits") { new MeshRenderer { Mesh = door.Build("Slits"), Material = Stuffs.Dark, CastsShadows = false } };
    }

    /// <summary>Old boards that don't quite meet.</summary>
    public static SceneObject Boards()
    {
        const float ahead = .11f, high = .4f, deep = .006f;
        MeshBuilder boards = new();
        // where each begins and ends, at its foot and at its top
        foreach (var (from, fromTop, to, toTop) in ((float, float, float, float)[])
            [(-.3f, -.3f, -.092f, -.079f), (-.08f, -.072f, -.017f, -.027f), (.01f, .017f, .066f, .07f), (.081f, .076f, .3f, .3f)])
        {
            Vector3 left = new(from, -high, ahead), leftTop = new(fromTop, high, ahead), right = new(to, -high, ahead), rightTop = new(toTop, high, ahead),
                back = new(0, 0, deep);
            boards.Quad(left, leftTop, rightTop, right).Quad(right, rightTop, leftTop, left)
                .Quad(left, leftTop, leftTop + back, left + back).Quad(right + back, rightTop + back, rightTop, right);
        }
        foreach (int side in (int[])[-1, 1]) boards.Box(new(side * .2f, 0, 0), new(.004f, high * 2, .3f));
        return new("Boards") { new MeshRenderer { Mesh = boards.Build("Boards"), Material = Stuffs.Dark, CastsShadows = false } };
    }

    /// <summary>Woven rods, and a hole where two are broken.</summary>
    public static SceneObject Wicker()
    {
        const float ahead = .12f, row = .026f, stake = .075f, thick = .0095f;
        MeshBuilder rods = new();
        for (int i = -12; i <= 12; i++)
            for (int k = -5; k <= 4; k++)
            {
                // the hole is wider than it is high, and the ends of the rods stick out into it
                float left = k * stake, right = left + stake;
                if (i is 0 or 1 && k is -1 or 0) (left, right) = k < 0 ? (left, left + .012f + i * .02f) : (right - .03f + i * .018f, right);
                float near = (i + k) % 2 == 0 ? 0 : .008f;
                rods.Box(new((left + right) / 2, i * row, ahead + near), new(right - left, thick * 2, .005f));
            }
        for (int k = -5; k <= 5; k++)
            if (k != 0) rods.Box(new(k * stake, 0, ahead + .004f), new(.012f, .7f, .012f));
            else foreach (int side in (int[])[-1, 1]) rods.Box(new(0, side * .19f + .013f, ahead + .004f), new(.012f, .33f, .012f));
        foreach (int side in (int[])[-1, 1]) rods.Box(new(side * .37f, 0, ahead / 2), new(.004f, .7f, .3f));
        return new("Wicker") { new MeshRenderer { Mesh = rods.Build("Wicker"), Material = Stuffs.Dark, CastsShadows = false } };
    }

    /// <summary>Against what little light there is, twigs are only shapes.</summary>
    static readonly Material[] leaves = [Stuffs.Glow(new(.008f, .014f, .007f)), Stuffs.Glow(new(.016f, .03f, .014f)), Stuffs.Glow(new(.03f, .052f, .024f))];

    /// <summary>Leaves all round the eyes, fewer where one looks out.</summary>
    public static SceneObject Leafage()
    {
        const int count = 600;
        const float thin = .2f, length = .019f, wide = .0055f;
        Random chance = new(7);
        float Between(float least, float most) => least + (most - least) * chance.NextSingle();
        SceneObject all = new("Leafage");
        foreach (var shade in leaves)
        {
            MeshBuilder mesh = new();
            for (int i = 0; i < count; i++)
            {
                Vector2 towards = new(Between(-95, 95), Between(-55, 55));
                float aside = (towards / new Vector2(32, 15)).Length();
                if (aside < 1 && chance.NextSingle() > thin * aside) continue;

                var turn = Quaternion.Euler(towards.Y, towards.X, 0);
                var lies = turn * Quaternion.Euler(Between(-40, 40), Between(-40, 40), Between(0, 360));
                var at = Vector3.Transform(new(0, 0, Between(.12f, .24f)), turn);
                Vector3 At(float x, float y) => at + Vector3.Transform(new(x * wide, y * length, 0), lies);
                Vector3 foot = At(0, -1), tip = At(0, 1);
                foreach (int side in (int[])[-1, 1])
                    mesh.Quad(foot, At(side, -.45f), At(side, .3f), tip).Quad(tip, At(side, .3f), At(side, -.45f), foot);
            }
            all.Add(new MeshRenderer { Mesh = mesh.Build("Leafage"), Material = shade, CastsShadows = false });
        }
        return all;
    }
}

/// <summary>Whoever is hidden is safe for a while: those who saw it happen come for him, and those who search look in here as well.</summary>
public class Hidden : Behaviour
{
    /// <summary>Metres from which a witness reaches in, and seconds for which it remembers what it has just seen.</summary>
    const float Grasp = 1.5f, Witnessed = .35f;

    public hideCharacterFixedPlaceSystem place;
    /// <summary>Shown to the one inside.</summary>
    public SceneObject view;

    /// <summary>When a hunter last set out to look in here.</summary>
    [RunTime] public float SearchedAt = float.NegativeInfinity;

    /// <summary>Somebody was after the one inside, who has only turned a corner.</summary>
    [RunTime] public bool WasFollowed;

    /// <summary>For which the one inside has been searched for.</summary>
    [RunTime] public float SecondsOfSearch;

    /// <summary>When somebody last came out, or was dragged out.</summary>
    [RunTime] public float LeftAt = float.NegativeInfinity;

    readonly List<findObjectivesSystem> witnesses = [];
    factionSystemCustom hunt;
    headTrackTarget face;

    /// <summary>On the floor, where one stands to open it.</summary>
    public Vector3 Before => Transform.Position - new Vector3(0, Usable.High, 0);

    Transform Eyes => place.currentPlayer.Get<playerComponentsManager>().mainPlayerCamera.getMainCamera().Transform;

    protected override void OnStart() => hunt = Scenes.Find<factionSystemCustom>();

    public void Begin()
    {
        // or they would stare at him and walk on
        face = place.currentPlayer.GetBelow<headTrackTarget>();
        face?.disableState();
        // no wider than he sees otherwise
        place.minZoom = place.currentPlayer.Get<playerComponentsManager>().mainPlayerCamera.getOriginalCameraFov();
        Get<SoundSource>().PlayOnce(Hinges.Shut, .35f);
        witnesses.Clear();
        WasFollowed = false;
        SecondsOfSearch = 0;
        SearchedAt = float.NegativeInfinity;
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
        {
            if (hunter == null || hunter.Get<findObjectivesSystem>() is not { } mind || !mind.isOnSpotted()) continue;

            WasFollowed = true;
            if (Time.Now <= mind.lastTimeEnemyVisible + Witnessed) witnesses.Add(mind);
            // it comes to where it saw somebody last, and finds nobody
            else mind.resetAITargets();
        }
    }

    public void End()
    {
        LeftAt = Time.Now;
        view.Active = false;
        face?.setEnableState(true);
        Get<SoundSource>().PlayOnce(Hinges.Opens, .5f);
        witnesses.Clear();
    }

    /// <returns>Whether it saw him get in; it looks first then, and doesn't reach in at once.</returns>
    public bool Hesitates(findObjectivesSystem witness) => witnesses.Remove(witness);

    /// <summary>Somebody opens it, and whoever is in there has nowhere to go.</summary>
    public void LookInto(SceneObject hunter)
    {
        if (!place.hidingCharacter)
        {
            Get<SoundSource>().PlayOnce(Hinges.Opens, .7f);
            return;
        }
        var found = place.currentPlayer;
        Get<electronicDevice>().cancelUseElectronicDevice();
        hunter.Get<findObjectivesSystem>()?.takes?.Invoke(found);
    }

    protected override void OnFrame()
    {
        if (!place.hidingCharacter) return;

        // seen from before the door it would hang in the air
        if (!view.Active && place.cameraTransform.ToLocalPoint(Eyes.Position).Z < .08f) view.Active = true;
        if (hunt != null && hunt.isTargetPlayerActive) SecondsOfSearch += Time.FrameTime;
        for (int i = 0; i < witnesses.Count; i++)
        {
            if (witnesses[i] == null || Vector3.Distance(witnesses[i].Transform.Position, place.currentPlayer.Transform.Position) > Grasp) continue;

            LookInto(witnesses[i].SceneObject);
            return;
        }
    }
}
