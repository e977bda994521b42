/*
 * Builds a roundabout with eight horses, and runs it. Horse() makes each one, hangs it on the
 * turning platform and enters its body and its saddle in the lists of the shared MerryGoRound. A
 * horse's device activates its saddle, and OnFrame looks through the saddles for a seated rider.
 * From that, and from how near the player is, it picks a speed, which then drives the platform,
 * the leaps of the horses, the rider's camera and the organ.
 */
namespace HollowHunt;

/// <summary>Wooden horses to ride on. They stand still for whoever comes, and go round to their music once somebody sits.</summary>
sealed class Carousel : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Carousel", static () => Yard.Build(new Carousel(), new Driving(), new Guide()));

    const int Horses = 8;

    /// <summary>Metres to the floor that turns, and from that to a horse's belly.</summary>
    const float Floor = .42f, Belly = .8f;

    static readonly Material gold = new() { Surface = SurfaceKind.Metal, Color = new(.75f, .52f, .16f), Metal = .8f, Shine = .7f };

    public override string Name => "Carousel";
    public override string Hint => "Choose a horse";

    public override Corner Corner => new(13, 13.5f, static at =>
    {
        var middle = at.At(0, 0, 6.9f);
        // two steps up
        foreach (var (radius, high) in new[] { (Fairground.ToEdge + .75f, Floor / 2), (Fairground.ToEdge + .1f, Floor - .005f) })
        {
            middle.Tube(Stuffs.Oak, default, new(0, high, 0), radius, sides: 32);
            // Each box is as long as 2r cos 11.25° and as wide as 2r sin 11.25°, so its corners
            // lie on the circle. Eight of them, turned by 22.5 degrees each, give a solid step
            // with sixteen sides.
            var (half, edge) = MathF.SinCos(MathF.PI / 16);
            for (int i = 0; i < 8; i++)
                middle.Turned(i * 22.5f).Solid(new(0, high / 2, 0), new(radius * 2 * edge, high, radius * 2 * half), Ground.Wood);
        }
        middle.Solid(new(0, 1.8f, 0), new(1.5f, 3.6f, 1.5f), Ground.Wood).Prepare(Corners.Organ);
        middle.At(0, 3.2f, 0).Shine(0, Lamps.Flame, 14, 12, angle: 165);

        // The organ plays from the start at volume 0; OnFrame sets its loudness and pitch from the
        // speed.
        MerryGoRound ride = new()
        {
            organ = new() { Sound = Corners.Organ, Loop = true, PlayOnStart = true, Volume = 0, NearDistance = 5, FarDistance = 40, Group = SoundGroup.Effects }
        };
        var whole = middle.Moving("Carousel", static own => own.Roundabout(), ride, ride.organ);
        // The ride has to exist already, for each horse adds itself to its lists. Eight horses
        // stand 45 degrees apart.
        for (int i = 0; i < Horses; i++) whole.Add(Horse(i * 360f / Horses, ride, whole));
    });

    static SceneObject Horse(float degrees, MerryGoRound ride, SceneObject whole)
    {
        var around = Quaternion.About(Vector3.UnitY, degrees);
        // it carries its rider from the outer side on
        const float outside = -.62f, pole = .24f;
        Site wood = new();
        // The pole belongs to the body and leaps with it. At the top of a leap the body is at
        // 1.15, so the pole's lower end is at -.05, still under the floor.
        wood.WoodenHorse().Tube(gold, new(0, -1.2f, pole), new(0, 2.3f, pole), .022f, sides: 8);
        // The horse is turned 90 degrees from its spoke, so it faces along the circle and its
        // negative X points outwards. That is why the trigger's centre is at -.7: it reaches from
        // -1.8 to .4, mostly to where people stand.
        SceneObject body = new("Body"), horse = new("Horse")
        {
            Position = around * new Vector3(0, Floor, Fairground.ToHorses), Angles = new(0, degrees + 90, 0), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [body, new BoxCollider { IsTrigger = true, Center = new(-.7f, .8f, 0), Size = new(2.2f, 2, 1.7f) }]
        };
        foreach (var part in wood.Finish()) body.Add(part);
        foreach (var renderer in body.GetAllBelow<MeshRenderer>()) renderer.CastsShadows = false;
        body.Add(new SceneObject("Wood")
        {
            new Body { IsKinematic = true, Smooth = true }, new BoxCollider { Center = new(0, .05f, .05f), Size = new(.36f, .5f, 1.3f) },
            ImpactSurfaces.Of(Stuffing.Wood)
        });
        // Only the body goes up and down. The horse with its trigger and the marks for getting off
        // stays level, while seat, feet and hands move with the wood.
        ride.horses.Add(body.Transform);

        SceneObject place = new("Place") { Position = new(0, .25f - .4f, -.06f) };
        body.Add(place);
        IKDrivingSystem.seatInfo seat = new()
        {
            seatTransform = place.Transform, isDriverSeat = true, getOffDistance = 2.5f, useGrabbingHandID = true,
            rightGrabbingHandID = 2, leftGrabbingHandID = 2, useActionSystemToEnterExitSeat = true,
            leftGetOffPosition = Sitting.Mark(horse, "Left", new(outside, .3f, 0)),
            rightGetOffPosition = Sitting.Mark(horse, "Right", new(-outside, .3f, 0)),
        };
        (seat.actionSystemToEnterVehicle, seat.actionSystemToExitVehicle, seat.actionSystemToJumpOffFromVehicle) =
            Sitting.Ways(horse, seat, "Left", outside);
        IKDrivingSystem.IKDrivingInformation sits = new() { Name = "Rider", useAnimationActionIDOnDriveIdle = true, vehicleSeatInfo = seat };
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 foot = new(side * .24f, -.4f, .1f);
            sits.IKDrivingPos.Add(new()
            {
                limb = side < 0 ? LimbGoal.LeftFoot : LimbGoal.RightFoot, position = Sitting.Mark(body, "Foot", foot, Quaternion.Euler(-8, side * 8, 0))
            });
            // The knee's mark lies outside and ahead of the foot, at (.49, 0, .7) on the right,
            // which bends the legs around the horse's flanks.
            sits.IKDrivingKneePos.Add(new()
            {
                knee = side < 0 ? LimbHint.LeftKnee : LimbHint.RightKnee, position = Sitting.Mark(body, "Knee", foot + new Vector3(side * .25f, .4f, .6f))
            });
            // Both hands hold the pole, one above the other: the right at .74, the left at .62.
            Sitting.HoldWith(sits, body.Transform, side, new(side * .03f, .68f + side * .06f, pole));
        }
        // whoever asks the horse for its saddle is sent there
        QorvelSimpleRiderSystem saddle = new()
        {
            vehicleName = "Wooden horse", vehicleGameObject = horse, passengerParent = place.Transform, IKRiderInfo = sits, vehicleOnlyForOnePlayer = false,
            obstacleLayer = GameLayers.Ground, disablePlayerHUDEnabled = false, vehicleRadius = 1,
        };
        // OnFrame finds the rider through this list; a saddle left out of it would never set the
        // ride going.
        ride.saddles.Add(saddle);
        whole.Add(new SceneObject("Saddle") { saddle });
        var prompt = Usable.Prompt("Wooden horse", "Get on", "Get off");
        electronicDevice device = new() { useOnlyForTrigger = true, functionToUseDevice = { saddle.activateDevice } };
        foreach (var part in (Component[])[new QorvelRiderSocketSystem { riderSystem = saddle }, prompt, device]) horse.Add(part);
        return horse;
    }
}

/// <summary>Turns as fast as there is reason to, and its music with it.</summary>
public class MerryGoRound : Behaviour
{
    /// <summary>Degrees a second with a rider and without, and by how much that changes in a second.</summary>
    const float Fast = 30, Idle = 8, Ramp = 9;

    /// <summary>Metres from the middle within which somebody may want to get on.</summary>
    const float Near = 8;

    /// <summary>Metres that a horse rises and falls, and how often each time round.</summary>
    const float Leaps = .2f, Times = 5;

    public SoundSource organ;
    /// <summary>
    /// The order matters: a horse's index decides where in its leap it is.
    /// </summary>
    public List<Transform> horses = [];
    public List<QorvelSimpleRiderSystem> saddles = [];

    /// <summary>
    /// Speed is in degrees a second and turned in degrees since the start; rotation and leaps both
    /// come from turned, so they can't drift apart.
    /// </summary>
    float speed = Idle, turned;

    protected override void OnFrame()
    {
        // not while he climbs on
        var rider = saddles.Find(static saddle => saddle is { isBeingDriven: true, IKRiderInfo.vehicleSeatInfo.enterExitActionInProcess: false })
            ?.getCurrentDriver()?.Get<playerController>();
        // Null while nobody is seated, and also while someone is still getting on or off, so the
        // ride doesn't speed up under him.
        bool isRidden = rider != null;
        bool isWaitedFor = Qorvel_Utils.findMainPlayerOnScene() is { } player && Vector3.Distance(player.Transform.Position, Transform.Position) < Near;
        // A rider counts before a bystander. Getting from rest to 30 takes about 3.3 seconds, and
        // stopping from 8 about .9.
        speed = Maths.MoveTowards(speed, isRidden ? Fast : isWaitedFor ? 0 : Idle, Ramp * Time.FrameTime);
        turned += speed * Time.FrameTime;
        // The camera turns by the same angle as the platform in this frame, so the rider's view
        // goes round with him.
        if (isRidden) rider.getPlayerCameraManager()?.Transform.Turn(Vector3.UnitY, speed * Time.FrameTime);
        Transform.LocalRotation = Quaternion.About(Vector3.UnitY, turned);
        // The leaps follow the angle, not the clock, so they stop with the ride. At turned = 0 the
        // first three horses are at .95, about 1.09 and .75. Eight shifts of 135 degrees make
        // three whole turns, so the pattern closes between the last horse and the first.
        for (int i = 0; i < horses.Count; i++)
            horses[i].LocalPosition = new(0, .95f + Leaps * MathF.Sin((turned * Times + i * 135) * Maths.Radians), 0);

        // bellows that hang on the same axle
        float share = speed / Fast;
        // At rest the pitch would be .45, at idle speed it is about .68, and from 18.75 degrees a
        // second on it is full.
        organ.Pitch = .45f + .55f * MathF.Min(1, share * 1.6f);
        // Silent at rest, and at its loudest of .8 from 12 degrees a second on.
        organ.Volume = MathF.Min(.8f, share * 2);
    }
}
