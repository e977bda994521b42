using static Engine.Shape;

namespace HollowHunt;

/// <summary>A saddle between two fans on arms: it hangs in the air, goes to all sides, and turns to where its rider looks.</summary>
public static class Dragonfly
{
    public static readonly Vehicle Vehicle = new("Dragonfly", Make) { Berth = Berth.Airstrip };

    const float Fan = .56f;

    static readonly Finish teal = Finish.Painted(new(.05f, .32f, .34f), .75f), black = Finish.Polymer, steel = Finish.Steel, rubber = Finish.Rubber,
        leather = new(new(new(.18f, .1f, .06f)) { Blend = .02f }, new() { Surface = SurfaceKind.Cloth, Shine = .35f, Size = .35f }, new(.4f, .28f, .2f, .5f),
            new(.04f, .03f, .03f, .6f)), glow = Finish.Glowing(new(.4f, 1.5f, 1.7f));

    /// <summary>Where an arm leaves the body, the middle of its fan, and a lever with its hinge below.</summary>
    static readonly Vector3 shoulder = new(.3f, .92f, .12f), pod = new(1.3f, .96f, .12f), lever = new(.25f, 1.19f, .13f), hinge = new(.27f, .88f, .2f);

    static readonly Thing shell = new("Dragonfly")
    {
        Scale = 2,
        Solid = [new(new(-.3f, .02f, -1), new(.3f, .94f, .95f)), new(new(-1.86f, .84f, -.44f), new(-.74f, 1.06f, .68f)),
            new(new(.74f, .84f, -.44f), new(1.86f, 1.06f, .68f))],
        Shape = static flyer =>
        {
            var body = flyer.Piece("Body", teal);
            var soft = teal.Clay with { Blend = .07f };
            body.Add(soft, Ball(new(0, .78f, .52f), new Vector3(.25f, .24f, .62f)), Ball(new(0, .74f, -.3f), new Vector3(.2f, .17f, .6f)),
                Limb(new(0, .78f, -.5f), new(0, .98f, -2.15f), .12f, .035f));
            // a tail like the insect's, in rings
            for (int i = 0; i < 6; i++) body.Carve(teal, Ring(default, .12f - i * .012f,
                .012f).Turned(pitch: 90).Moved(new(0, .82f + i * .03f, -.85f - i * .22f)));
            body.BothSides(side => side.Add(teal.Clay with { Blend = .02f }, Block(new(-.2f, 1.08f, -2.1f), new(.44f, .02f, .24f), .009f).Turned(roll: -28)));
            var eyes = flyer.Piece("Headlamps", glow, grain: .5f);
            eyes.BothSides(side => side.Add(new(Color.White), Ball(new(-.13f, .82f, 1.02f), new Vector3(.09f, .1f, .08f))));

            var frame = flyer.Piece("Frame", steel, grain: .7f);
            frame.BothSides(side =>
            {
                side.Add(steel, Limb(new(-.34f, .035f, -.85f), new(-.34f, .035f, .75f), .03f, .03f),
                    Limb(new(-.34f, .035f, .75f), new(-.3f, .16f, 1), .03f, .025f));
                foreach (float z in (float[])[-.5f, .45f]) side.Add(steel, Limb(new(-.34f, .04f, z), new(-.14f, .64f, z * .8f), .024f, .024f));
                // rests for the feet
                side.Add(steel, Limb(new(-.14f, .45f, .1f), new(-.33f, .4f, .1f), .016f, .016f));
            });
            flyer.Piece("Saddle", leather).Add(leather, Block(new(0, .94f, -.16f), new(.28f, .09f, .56f), .04f),
                Block(new(0, 1.02f, -.46f), new(.26f, .16f, .09f), .035f));

            for (int i = 0; i < 2; i++)
            {
                int side = i * 2 - 1;
                string arm = side < 0 ? "Left arm" : "Right arm";
                Vector3 At(Vector3 place) => place with { X = place.X * side };
                var beam = flyer.Piece(arm, black, At(shoulder));
                beam.Add(black, Limb(At(shoulder), At(pod) with { X = side * (pod.X - Fan) }, .05f, .045f).Wide(1, 1.6f));
                beam.Add(black.Clay with { Blend = .01f }, Ring(At(pod), Fan, .05f),
                    Limb(At(pod) - new Vector3(0, 0, Fan), At(pod) + new Vector3(0, 0, Fan), .016f, .016f),
                    Limb(At(pod) - new Vector3(Fan, 0, 0), At(pod) + new Vector3(Fan, 0, 0), .016f, .016f));
                flyer.Piece(arm + "/Rim", teal, At(shoulder), .6f).Add(teal, Ring(At(pod) + new Vector3(0, .05f, 0), Fan + .008f, .022f));
                var rotor = flyer.Piece(arm + (side < 0 ? "/Left rotor" : "/Right rotor"), steel, At(pod), .5f);
                rotor.Add(steel, Cone(At(pod) - new Vector3(0, .05f, 0), At(pod) + new Vector3(0, .08f, 0), .08f, .03f, .01f));
                for (int blade = 0; blade < 5; blade++)
                {
                    var (sin, cos) = MathF.SinCos(blade * MathF.Tau / 5);
                    rotor.Add(steel, Block(default, new(.09f, .012f, Fan - .12f), .005f).Turned(yaw: blade * 72, roll: 22)
                        .Moved(At(pod) + new Vector3(sin, 0, cos) * (Fan / 2)));
                }
                flyer.Piece(side < 0 ? "Left lever" : "Right lever", rubber, At(hinge), .4f)
                    .Add(rubber, Limb(At(hinge), At(lever) - new Vector3(0, .06f, 0), .011f, .011f),
                        Limb(At(lever) - new Vector3(0, .06f, 0), At(lever) + new Vector3(0, .06f, 0), .018f, .018f));
            }
            var tubes = flyer.Piece("Tubes", black, grain: .6f);
            tubes.BothSides(side => side.Add(black, Tube(new(-.3f, .6f, .1f), new(-.3f, .6f, .95f), .075f, .075f, .014f)));
        },
    };

    /// <summary>A new one, ready to be flown away.</summary>
    public static SceneObject Make()
    {
        Body body = new() { Mass = 280, CenterOfMass = new(0, .55f, 0), Smooth = true, AngularDrag = 2, MaxAngularSpeed = 4 };
        flyingController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), vehicleControllerSettings = new() { maxForwardSpeed = 22, autoBrakeOnGetOff = true },
            forwardSpeed = 22, rightSpeed = 12, upSpeed = 9, maxSpeed = 22, velocityChangeSpeed = 1.9f, rollRotationSpeed = 2.8f,
            groundRaycastDistance = 1.5f, hoverForce = 14, hoverFoeceOnAir = .7f, extraHoverSpeed = 2.4f, stabilityForce = .4f, stabilitySpeed = 5,
            engineArmRotationAmountForward = 14, engineArmRotationAmountRight = 26, engineArmExtraRotationAmount = 10, engineArmRotationSpeed = 5,
            engineRotationSpeed = 1900, audioEngineSpeed = .6f, minAudioPitch = .8f, maxAudioPitch = 1.35f, engineMinVolume = .4f, engineMaxVolume = .9f,
            settings = new() { layer = Aeroplane.Firm, steerAngleLimit = 9 },
        };
        var chassis = shell.Make();
        Joined made = new(shell, chassis, drive) { Health = 130 };
        made.Hub.kilometresAnHour = 3.6f;
        made.AddGravity(Aeroplane.Firm, .9f);
        drive.groundRaycastPosition = Sitting.Mark(made.Vehicle, "Looks down", new(0, .3f, 0));
        var parts = chassis.Transform;
        (drive.leftEngineArmTransform, drive.rightEngineArmTransform) = (parts.Piece("Left arm"), parts.Piece("Right arm"));
        (drive.leftEngineTransform, drive.rightEngineTransform) = (parts.Piece("Left rotor"), parts.Piece("Right rotor"));
        var (left, right) = (parts.Piece("Left lever"), parts.Piece("Right lever"));
        drive.otherCarParts.leftHandLebar = left.SceneObject;
        drive.otherCarParts.rightHandLebar = right.SceneObject;
        drive.otherCarParts.chassis = chassis;
        Hear(made.Vehicle, drive);
        made.AddBoost(5, 1.7f);

        var rider = Sitting.Furnish(made.Vehicle, chassis, new("Rider", new(0, .51f, -.18f), null) { Drives = true }, null, 0);
        Sitting.HoldWith(rider, left, -1, lever - hinge);
        Sitting.HoldWith(rider, right, 1, lever - hinge);
        for (int i = 0; i < 2; i++)
        {
            Vector3 foot = new((i * 2 - 1) * .27f, .49f, .06f);
            rider.IKDrivingPos[i].position.LocalPosition = foot;
            rider.IKDrivingKneePos[i].position.LocalPosition = foot + new Vector3(foot.X * .6f, .4f, .7f);
        }
        rider.vehicleSeatInfo.minSpeedToJumpOffFromVehicle = 12;
        made.Seats.IKVehiclePassengersList = [rider];
        chassis.Add(new LeanInAir { drive = drive });
        (drive.increaseHeightIfSurfaceBelowFound, drive.raycastDistanceToCheckSurfaceBelow) = (true, ClearOfGround.High);
        drive.surfaceBelowRaycastPosition = Sitting.Mark(made.Vehicle, "Looks ahead", new(0, .3f, 7));
        made.Vehicle.Add(new ClearOfGround { drive = drive });
        made.Vehicle.Add(new Downwash { drive = drive });

        var tubes = parts.Piece("Tubes").SceneObject;
        var arms = Armament.Of(
            Armament.Rockets(tubes, Sitting.Mark(tubes, "Tube", new(-.3f, .6f, 1.05f)), Sitting.Mark(tubes, "Tube", new(.3f, .6f, 1.05f))));
        // nothing turns, but they find their way
        (arms.hasBaseRotation, arms.weaponLookDirection) = (true, Sitting.Mark(made.Vehicle, "Look", new(0, .9f, 0)));
        arms.minimumX = 50;
        arms.maximumX = 310;
        arms.minimumY = 50;
        arms.maximumY = 310;
        return made.Finish(new()
        {
            LooksFreely = true, TurnsWithLook = true, LooksUp = 45, Eyes = new(0, 1.72f, -.05f), Behind = 5.2f, High = 2.3f, Guns = arms,
            OwnKeys =
            [
                .. Outfit.HeldKey(Outfit.Climb, drive.inputIncreaseHeightState), .. Outfit.HeldKey(Outfit.Sink, drive.inputDecreaseHeightState),
                .. Outfit.HeldKey(Outfit.RollLeft, drive.inputSetRotateToLeftState), .. Outfit.HeldKey(Outfit.RollRight, drive.inputSetRotateToRightState),
            ],
        }, new(0, .8f, -.4f));
    }

    static void Hear(SceneObject flyer, flyingController drive)
    {
        var parts = drive.otherCarParts;
        parts.engineClip = Motors.Fans;
        parts.engineStartClip = Motors.TurbineStarts;
        parts.engineEndClip = Motors.TurbineStops;
        parts.hornClip = Motors.Beep;
        parts.crashClips = [Motors.Crash];
        (parts.engineAudio, parts.engineStartAudio) = (Source("Fans"), Source("Starter"));
        parts.crashAudio = Source("Blows");
        parts.hornAudio = Source("Horn");

        SoundSource Source(string name) => Outfit.Source(flyer, name, 5, 160);
    }
}

/// <summary>Leans to where it flies, and against it as it stops.</summary>
sealed class LeanInAir : Behaviour
{
    /// <summary>Degrees for each metre a second, and for each one more in a second.</summary>
    const float BySpeed = .35f, ByPush = 1.5f, Most = 26, Follows = 5;

    public flyingController drive;

    Vector3 before, pull;

    protected override void OnFrame()
    {
        if (Time.FrameTime <= 0) return;

        var speed = drive.Transform.ToLocalDirection(drive.mainRigidbody.Velocity);
        float share = Maths.Approach(Follows, Time.FrameTime);
        pull = Vector3.Lerp(pull, ((speed - before) / Time.FrameTime).ClampLength(20), share);
        before = speed;
        var lean = drive.isTurnedOn ? speed * BySpeed + pull * ByPush : default;
        float turns = drive.isTurnedOn ? drive.rollDirection * MathF.Min(speed.Length(), 12) * 1.4f : 0;
        Transform.LocalRotation = Quaternion.Blend(Transform.LocalRotation,
            Quaternion.Euler(Math.Clamp(lean.Z, -Most, Most), 0, Math.Clamp(-lean.X + turns, -Most, Most)), share);
    }
}

/// <summary>The faster it flies, the higher it does so by itself, above hedges and parked cars; slowly one can fly as low as one likes.</summary>
sealed class ClearOfGround : Behaviour
{
    /// <summary>Metres above the ground at full speed, and metres a second from which on it rises.</summary>
    internal const float High = 5.5f;
    const float Slow = 5;

    public flyingController drive;

    // only who has his thumb on the key flies fast along the ground
    protected override void OnPhysicsStep() => drive.minDistanceToIncreaseHeight =
        drive.heightInput < 0 ? 0 : High * Maths.Share(Slow, drive.maxSpeed * .6f, drive.mainRigidbody.Velocity.OnPlane(Vector3.UnitY).Length());
}

/// <summary>Dust that flies away from below it.</summary>
sealed class Downwash : Behaviour
{
    const float Reach = 3.5f, ASecond = 34;

    public flyingController drive;

    float due;

    protected override void OnFrame()
    {
        if (!drive.isTurnedOn || !Physics.Ray(Transform.Position + new Vector3(0, .3f, 0), -Vector3.UnitY, out var ground, Reach, Aeroplane.Firm,
            triggers: false)) return;

        due += Time.FrameTime * ASecond * (1 - ground.Distance / Reach);
        for (; due >= 1; due--)
        {
            var (sin, cos) = MathF.SinCos(Time.Now * 37 + due * 11);
            Vector3 away = new(sin, .12f, cos);
            Sprays.Dust.Throw(1, ground.Point + away * 1.3f, Quaternion.Look(away), away * 2.5f);
        }
    }
}
