/*
 * Builds eleven rooms in a row along +Z, where room i reaches from i * Deep to (i + 1) * Deep.
 * Build puts up the walls and signs, and its helpers register a view for a room through Views,
 * with Room(i) as the zone in which it holds. The player's camera rig is fetched once and shared
 * with Group and Chill, which change it while the game runs. Thump works by itself before the
 * first room.
 */
namespace HollowHunt;

/// <summary>Rooms in a row, each with a camera that goes with him in a way of its own.</summary>
/// <remarks>Before the first one he has his own view, which the wheel takes from his eyes to far behind him.</remarks>
public static class MoreViews
{
    public static readonly SceneRecipe Recipe = new("More views", Build);

    /// <summary>
    /// Deep is the length of a room and Half is half its width. Gap is half the opening between two
    /// rooms: each piece of cross wall is 7 - 1.1 = 5.9 wide and reaches from x 1.1 to 7, which
    /// leaves 2.2 to walk through.
    /// </summary>
    const float Deep = 13, Half = 7, Low = .8f, Gap = 1.1f;

    static readonly Material
        canvas = new() { Surface = SurfaceKind.Plaster, Color = new(.2f, .36f, .4f), Wear = .3f },
        lawn = new() { Surface = SurfaceKind.Grass, Color = new(.33f, .42f, .2f) },
        snow = new() { Surface = SurfaceKind.Snow, Color = new(.8f, .84f, .9f) },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .32f, .22f), Wear = .3f };

    /// <summary>
    /// The place in this list is the number of the room. Signs and walls follow the list, but the
    /// views below name their room by number, so a row put in between needs those numbers changed
    /// too.
    /// </summary>
    static readonly (string Name, string Says)[] rooms =
    [
        ("On a bent rail", "The camera runs along it, beside you."),
        ("In a box", "As long as you stay in it, the camera rests. Push its sides to take it along."),
        ("All of you", "Whoever belongs to the group stays in the picture."), ("Near the urn", "The farther you are from it, the more you see."),
        ("By clicks", "Click where you want to go."), ("At the helm", "Left and right turn you, whatever the camera shows."),
        ("By quarters", "The keys that lean turn the whole view."), ("On a spring", "Look around. The view comes back by itself."),
        ("Past the wall", "The mouse shifts the view sideways and up."),
        ("Four ways", "Seen from the side, you aim left, right, up or down, and nowhere else."),
        ("In the cold", "You shiver, and so does all that you see."),
    ];

    static SceneObject[] Build()
    {
        Site at = new(square: 32);
        float end = rooms.Length * Deep;
        at.Box(lawn, new(0, -.4f, end / 2), new(260, .2f, 320));
        at.Block(boards, new(0, -.25f, end / 2), new(Half * 2 + 1, .5f, end + 16), Ground.Wood);
        // Eleven rooms need twelve cross walls, hence the <=.
        for (int i = 0; i <= rooms.Length; i++)
            foreach (int side in (int[])[-1, 1]) at.Block(canvas, new(side * (Half + Gap) / 2, Low / 2, i * Deep), new(Half - Gap, Low, .2f), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.Block(canvas, new(side * Half, Low / 2, end / 2), new(.2f, Low, end + 15), Ground.Wood);
        foreach (float z in (float[])[-7.5f, end + 7.5f]) at.Block(canvas, new(0, Low / 2, z), new(Half * 2, Low, .2f), Ground.Wood);
        for (int i = 0; i < rooms.Length; i++) at.At(1.8f, 0, i * Deep - .8f).Says(rooms[i].Name, rooms[i].Says, around: 1.6f, high: 1.5f);
        at.At(-2, 0, -4.5f).Says("By the wheel", "All the way in you look out of your own eyes, all the way out you see where you are.", around: 2, high: 1.5f);

        var can = Capability.With(new CloseCombat(), new FireWeapons(), new PointAndClick());
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: can);
        player.Transform.SetLocalPose(new(0, .05f, -5), Quaternion.Identity);
        var rig = player.GetBelow<playerCamera>();
        ByWheel(rig);

        Views views = new(at);
        OnRail(at, views);
        InBox(views);
        var friends = Together(at, views, rig);
        var near = views.Following("Near the urn", new(0, 2.6f, -3.2f), 1, Room(3));
        at.At(0, 0, 3.5f * Deep).Urn();
        // The distance is measured from Middle, an empty object at the urn's place. The clamp of 7
        // keeps the camera from drawing back without end.
        near.useDistanceToTransformToMoveCameraCloserOrFarther = near.useDistanceDirectlyProportional = true;
        near.moveCameraCloserOrFartherSpeed = 3;
        near.transformToCalculateDistance = at.Put(new("Middle") { Position = new(0, 0, 3.5f * Deep) }).Transform;
        (near.useClampCameraBackwardDirection, near.clampCameraBackwardDirection) = (true, 7);
        views.Standing("By clicks", new(0, 8.5f, 4 * Deep - 2.5f), new(0, 0, 4.5f * Deep), Room(4)).usePointAndClickSystem = true;
        at.Block(canvas, new(0, .6f, 4.5f * Deep), new(5, 1.2f, .3f), Ground.Wood);
        // two eyes that look at each other: what is ahead of him stays ahead when the picture changes
        foreach (int side in (int[])[-1, 1])
        {
            // The room is split at x 0. On the left the camera stands at z 65.6 and looks forward,
            // on the right at z 77.4 and looks back, so crossing the middle turns the picture
            // round.
            Box room = new(new(side < 0 ? -Half : 0, -.5f, 5 * Deep + .7f), new(side < 0 ? 0 : Half, 4, 6 * Deep - .7f));
            var helm = views.Standing("At the helm", new(side * 6.4f, 3, (side < 0 ? 5 : 6) * Deep - side * .6f), new(side * 3, .8f, 5.5f * Deep), room);
            helm.useTankControls = true;
        }
        ByHand(at, views);
        Thumping(at.At(3.5f, 0, -4));
        Freezing(at.At(0, 0, 10.5f * Deep), rig);
        views.Own(Vector3.UnitZ, new(new(-Half, -1, 0), new(Half, 9, end)), Room(10));

        // Finish has to wait until here, as the helpers above still add to the site.
        return [.. Stage.Day(size: 0), .. at.Finish(), player, .. friends, .. Duel.Around(can)];
    }

    /// <summary>He turns, tilts or shifts what the scene shows.</summary>
    static void ByHand(Site at, Views views)
    {
        var turned = views.FromAbove("By quarters", new(0, 7, -6), Room(6));
        // Turns by fixed steps of 90 degrees, with opposite signs for the two keys, so four steps
        // one way lead back to the first view.
        turned.canRotateCameraHorizontally = turned.useFixedRotationAmount = true;
        (turned.fixedRotationAmountToRight, turned.fixedRotationAmountToLeft) = (90, -90);
        turned.fixedRotationAmountSpeed = 220;
        at.At(0, 0, 6.5f * Deep).Urn();

        var sprung = views.Standing("On a spring", new(0, 3.2f, 7 * Deep + .8f), new(0, 1, 7.6f * Deep), Room(7));
        sprung.cameraCanRotate = sprung.smoothRotation = sprung.useSpringRotation = true;
        (sprung.rangeAngleX, sprung.rangeAngleY) = (new(-25, 25), new(-70, 70));
        (sprung.rotationSpeed, sprung.springRotationDelay) = (6, .8f);

        var shifted = views.Standing("Past the wall", new(0, 1.6f, 8 * Deep + .8f), new(0, 1.2f, 8.6f * Deep), Room(8));
        // The wall is 2.2 high and the camera starts at 1.6, looking slightly down, so he is
        // hidden behind it until the view is shifted. The limits allow 3 to either side and 2.5
        // up, but nothing down.
        shifted.canMoveCamera = shifted.smoothCameraMovement = shifted.useSpringMovement = true;
        (shifted.moveCameraLimitsX, shifted.moveCameraLimitsY) = (new(-3, 3), new(0, 2.5f));
        (shifted.moveCameraSpeed, shifted.smoothCameraSpeed) = (.12f, 6);
        shifted.springMovementDelay = 2;
        at.Block(canvas, new(0, 1.1f, 8 * Deep + 4), new(3, 2.2f, .3f), Ground.Wood);

        Vector3 line = new(0, 0, 9.5f * Deep);
        var aimed = views.FromTheSide("Four ways", new(-8, 2, 0), 1.2f, line, Vector3.UnitZ, Room(9));
        aimed.clampAimDirections = true;
        aimed.numberOfAimDirections = lockedCameraSystem.cameraAxis.numberOfAimDirection.four;
    }

    /// <summary>Snow, and something to keep one's eyes on.</summary>
    static void Freezing(Site at, playerCamera rig)
    {
        const string cold = "Cold";
        // Chill asks for this state by its name, so both take it from the same constant.
        rig.cameraNoiseStateList.Add(new() { Name = cold, noiseAmount = new(8, 6), noiseSpeed = new(2.2f, 2.2f), roughness = 9 });
        at.Box(snow, new(0, .03f, 0), new(Half * 2 - .4f, .1f, Deep - .6f)).At(0, .05f, 3).Urn();
        at.Put(new("Cold") { new Chill { rig = rig, state = cold, inside = new(new(-Half, -1, -Deep / 2), new(Half, 4, Deep / 2)) } });
    }

    public sealed class Chill : Behaviour
    {
        public playerCamera rig;
        public string state;
        /// <summary>Measured from here.</summary>
        public Box inside;

        protected override void OnFrame()
        {
            bool isIn = inside.Contains(Transform.ToLocalPoint(rig.playerControllerManager.playerTransform.Position));
            // Compares with the rig's own flag, so the noise is switched when he crosses the
            // border and not on each frame. Noise that something else starts while he is outside
            // would be ended here as well.
            if (isIn == rig.cameraNoiseActive) return;

            if (isIn) rig.setCameraNoiseState(state);
            else rig.disableCameraNoiseState();
        }
    }

    /// <summary>A weight that falls again and again: the nearer, the more the view shakes.</summary>
    static void Thumping(Site at)
    {
        externalCameraShakeSystem shake = new()
        {
            externalShakeName = "Fall", shakeUsingDistance = true, minDistanceToShake = 7, layer = 1 << GameLayers.Characters
        };
        foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Oak, new(side * .7f, 0, 0), new(side * .7f, 3, 0), .08f, sides: 8);
        at.Box(Stuffs.Oak, new(0, 3, 0), new(1.6f, .16f, .2f)).Solid(new(0, 1.5f, 0), new(1.6f, 3, .5f), Ground.Wood);
        // The same shake is a part of the weight and a field of Thump, so the call at each landing
        // reaches the one that is in the scene.
        at.Moving("Weight", weight => weight.Box(Stuffs.Iron, new(0, .3f, 0), new(1, .6f, .5f)), new Thump { shake = shake }, shake);
    }

    public sealed class Thump : Behaviour
    {
        const float Lifts = 2.4f, Falls = .5f, High = 2.1f;

        public externalCameraShakeSystem shake;

        float since;

        protected override void OnFrame()
        {
            since += Time.FrameTime;
            // Negative while the weight rises, then the share of the fall. At 2.65 seconds it is
            // .5, and the height is 2.1 * (1 - .25) = 1.575: slow at first and faster towards the
            // ground, as things fall. The height stops at 0 even if a long frame takes this past
            // 1.
            float fallen = (since - Lifts) / Falls;
            Transform.LocalPosition = Transform.LocalPosition.WithY(High * (fallen < 0 ? Maths.SmoothStep(since / Lifts) : MathF.Max(0, 1 - fallen * fallen)));
            if (fallen < 1) return;

            // A new round starts from the ground, 2.9 seconds or slightly more after the last one.
            since = 0;
            Sounds.PlayAt(Impacts.Earth, Transform.Position);
            shake.setCameraShake();
        }
    }

    /// <summary>
    /// The zone ends .7 before either cross wall, so neighbours never overlap and a doorway belongs
    /// to neither. Room(2) reaches from z 26.7 to 38.3.
    /// </summary>
    static Box Room(int number) => new(new(-Half, -.5f, number * Deep + .7f), new(Half, 4, (number + 1) * Deep - .7f));

    /// <summary>Each distance has a view of its own.</summary>
    static void ByWheel(playerCamera rig)
    {
        const float inHead = .2f, beside = 2.6f;
        rig.useCameraMouseWheelStates = true;
        // The ranges meet at .2 and 2.6 without a gap, so a distance up to 99 has a state. Moving
        // one border means moving it in both neighbours, which the two constants take care of.
        rig.cameraMouseWheelStatesList =
        [
            new()
            {
                Name = "Full Body Awareness", cameraDistanceRange = new(0, inHead), isFirstPerson = true,
                eventFromBelowCameraState = { rig.changeCameraView }
            },
            new()
            {
                Name = "Third Person", cameraDistanceRange = new(inHead, beside), changeCameraFromBelowStateWithName = true,
                eventFromAboveCameraState = { rig.changeCameraView }
            },
            new() { Name = "Move Away", cameraDistanceRange = new(beside, 99), changeCameraFromAboveStateWithName = true },
        ];
    }

    static void OnRail(Site at, Views views)
    {
        const float high = 2.9f;
        // The two middle points pull the curve without lying on it. They are at x -7.4, beyond the
        // side wall at -7, yet the curve gets no farther than -6.3, halfway along at z 6.5.
        BezierSpline rail = new() { points = [new(-3, 0, 1), new(-7.4f, 0, 4), new(-7.4f, 0, 9), new(-3, 0, Deep - 1)] };
        at.Put(new("Rail") { rail });
        for (int i = 0; i < 12; i++) at.Tube(Stuffs.Iron, Over(i / 12f), Over((i + 1) / 12f), .04f, sides: 6);
        foreach (float end in (float[])[0, 1]) at.Tube(Stuffs.Iron, Over(end).WithY(0), Over(end), .05f, sides: 6);
        var view = views.Following("On a bent rail", new(0, high, 0), 0, Room(0));
        view.useWaypoints = view.useSpline = true;
        view.mainSpline = rail;
        (view.followPlayerPositionSmoothly, view.followPlayerPositionSpeed) = (true, .25f);
        (view.lookAtPlayerPosition, view.lookAtPlayerPositionSpeed) = (true, 8);
        (view.usePositionOffset, view.positionOffset) = (true, new(0, -1, 0));

        // The spline itself lies on the floor. What is drawn hangs at 3.25, above the 2.9 of the
        // view's offset.
        Vector3 Over(float share) =>
            BezierSpline.GetPoint(rail.points[0], rail.points[1], rail.points[2], rail.points[3], share) + new Vector3(0, high + .35f, 0);
    }

    static void InBox(Views views)
    {
        var view = views.Following("In a box", new(0, 5.5f, -8), 1, Room(1));
        view.useBoundToFollowPlayer = true;
        view.heightBoundTop = 2.5f;
        // With 2 to each side, to the front and to the back, he has a box of 4 by 4 to move in
        // before the camera follows.
        view.widthBoundLeft = view.widthBoundRight = 2;
        (view.depthBoundFront, view.depthBoundBackward) = (2, 2);
    }

    /// <summary>Two wait there. He is one of three for as long as he is with them.</summary>
    static SceneObject[] Together(Site at, Views views, playerCamera rig)
    {
        SceneObject[] friends = [.. new[] { -4.5f, 4.5f }.Select(x => StandIn.Make(Survivor.Creature, new(x, 0, 2.5f * Deep + x / 3)))];
        var view = views.FromAbove("All of you", new(0, 8.5f, -4), Room(2));
        Group group = new() { rig = rig, others = friends };
        at.Put(new("Group") { group });
        view.useWiredEvent = view.useWiredEventOnEnter = view.useWiredEventOnExit = true;
        view.wiredEventOnEnter.Add(group.Join);
        view.wiredEventOnExit.Add(group.Leave);
        return friends;
    }

    public sealed class Group : Behaviour
    {
        public playerCamera rig;
        public SceneObject[] others;

        public void Join() => Show(true);
        public void Leave() => Show(false);

        void Show(bool state)
        {
            // The player comes first, as others holds just the two who wait. The targets are in
            // place before following is switched on, and leaving clears them.
            rig.setMultipleTargetsToFollowList(state ? [rig.playerControllerManager.playerTransform, .. others.Select(one => one.Transform)] : [], false);
            rig.setFollowingMultipleTargetsState(state, false);
        }
    }
}
