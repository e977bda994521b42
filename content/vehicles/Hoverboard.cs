/*
 * Models the board and puts a drivable one together in Make. The physics body and the drive come
 * first, then Joined binds them to the model, and after that engines, rider, animation and dust
 * are hung on the result before Finish returns it. Four lifts carry the weight and a fifth engine
 * pushes. The rider stands on a balance object of his own, which the leaning animation is given to
 * work with, while Cushion lowers and raises the visible board as the motor stops and starts.
 */
using static Engine.Shape;
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>A board that floats a hand above whatever lies below it, with somebody on it who leans into every bend. It takes to rails.</summary>
public static class Hoverboard
{
    public static readonly Vehicle Vehicle = new("Hoverboard", Make) { Berth = Berth.Shore };

    public const string Jump = "Jump with the board", Brake = "Slow the board down";

    /// <summary>The movement of whoever stands on it.</summary>
    public const int Stands = 666779;

    /// <summary>Metres that it floats, and how high its deck is above its floor.</summary>
    const float Floats = .3f, Deck = .13f;

    /// <summary>With its rider.</summary>
    const float Weight = 85;

    /// <summary>Degrees that he stands turned aside.</summary>
    const float Aside = 62;

    static readonly Finish deck = Finish.Painted(new(.08f, .2f, .24f), .7f), grip = Finish.Rubber, light = Finish.Glowing(new(.3f, 1.9f, 2.2f)),
        brass = Finish.Brass;

    /// <summary>
    /// The solid box ends at Deck, the height at which the rider is placed too, so a thicker board
    /// takes him up with it.
    /// </summary>
    static readonly Thing shell = new("Hoverboard")
    {
        Scale = 1.4f,
        Solid = [new(new(-.2f, .04f, -.72f), new(.2f, Deck, .72f))],
        Shape = board =>
        {
            var body = board.Piece("Deck", deck);
            body.Add(deck, Block(new(0, .1f, 0), new(.4f, .05f, 1.1f), .022f), Cone(new(0, .075f, .5f), new(0, .125f, .5f), .2f, .2f, .02f),
                Cone(new(0, .075f, -.5f), new(0, .125f, -.5f), .2f, .2f, .02f));
            // nose and tail bend up
            foreach (int end in (int[])[-1, 1])
                body.Add(deck.Clay with { Blend = .03f }, Block(new(0, .135f, end * .66f), new(.32f, .035f, .2f), .016f).Turned(pitch: -20 * end));
            board.Piece("Grip", grip).Add(grip, Block(new(0, .124f, 0), new(.34f, .012f, 1.02f), .004f));
            Place pods = board.Piece("Pods", brass, grain: .5f), glow = board.Piece("Glow", light, grain: .5f);
            foreach (int end in (int[])[-1, 1])
            {
                pods.Add(brass, Tube(new(0, .03f, end * .42f), new(0, .085f, end * .42f), .15f, .13f, .03f));
                glow.Add(light, Cone(new(0, .045f, end * .42f), new(0, .07f, end * .42f), .11f, .11f, .005f));
            }
            glow.BothSides(side => side.Add(light, Limb(new(-.2f, .095f, -.42f), new(-.2f, .095f, .42f), .008f, .008f)));
        },
    };

    /// <summary>A new one, ready to be stepped on.</summary>
    public static SceneObject Make()
    {
        // Lift reckons with the same Weight; a mass set apart from it would make the board float
        // too high or too low.
        Body body = new() { Mass = Weight, AngularDrag = 5, Smooth = true };
        hoverBoardController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), waterMask = 1 << GameLayers.Water, stabilityForce = 55, stabilitySpeed = 4,
            useHoverboardWaypointsEnabled = true, useCustomHoverboardCenterPoint = true, customHoverboardCenterPoint = new(0, .12f, 0),
            hoverboardJumpForce = 6, useHoverboardJumpClamp = true, hoverboardJumpClamp = 7 * Weight,
            settings = new()
            {
                layer = GameLayers.Ground, steeringTorque = 62, brakingTorque = 90, maxSpeed = 15, maxForwardAcceleration = 9, maxReverseAcceleration = 5,
                maxBrakingDeceleration = 14, autoBrakingDeceleration = 2.5f, rollOnTurns = 17, rollOnTurnsTorque = 20, extraRigidbodyForce = new(2.4f, 3, .1f),
                accelerationCurve = new((0, 1), (.7f, .7f), (1, .3f)), inAirMovementMultiplier = .3f, centerOfMassOffset = new(0, .1f, 0),
            },
            vehicleControllerSettings = new() { maxForwardSpeed = 15, canJump = true, jumpPower = 5.4f, autoBrakeOnGetOff = true },
        };
        var board = shell.Make();
        Joined made = new(shell, board, drive, sinks: false, friction: .05f) { Health = 120 };
        // Turns metres a second into kilometres an hour: the top speed of 15 reads as 54.
        made.Hub.kilometresAnHour = 3.6f;
        made.AddBoost(4, 1.5f);
        drive.otherCarParts.chassis = board;
        Outfit.Sound(made.Vehicle, drive.otherCarParts, Motors.Floating, Motors.Beep);

        // whoever stands on it bumps into things, too
        CapsuleCollider stands = new() { Center = new(0, 1, 0), Height = 1.7f, Radius = .26f, Enabled = false };
        // The capsule starts disabled, so an empty board has no invisible rider in the way; the
        // drive gets hold of it in the next statement. It reaches from .15 to 1.85, just clear of
        // the deck at .13.
        made.Vehicle.Add(new SceneObject("Room of its rider") { Layer = GameLayers.Vehicles, Parts = [stands] });
        drive.otherCarParts.gravityCenterCollider = stands;

        // One lift near each corner. Lift gives each a quarter of the weight, so their number
        // can't change without the 4 in its formula.
        foreach (int end in (int[])[1, -1])
            foreach (int side in (int[])[-1, 1])
                drive.hoverEngineList.Add(Lift(made.Vehicle, new(side * .17f, .03f, end * .55f)));
        // This one gets no dust of its own, and Cushion passes over engines without any.
        drive.hoverEngineList.Add(new hoverBoardController.boardEngineSettings
        {
            Name = "Push", mainEngine = true, engineTransform = Sitting.Mark(made.Vehicle, "Push", new(0, .03f, 0)), maxHeight = 1.4f
        });

        // A link between board and rider: what moves it carries him along and leaves the board as
        // it is.
        SceneObject balance = new("Balance");
        board.Add(balance);
        var rider = Sitting.Furnish(made.Vehicle, balance, new("Rider", new(0, Deck, 0), null) { Drives = true }, null, Deck);
        (rider.useIKOnVehicle, rider.animationActionID) = (false, Stands);
        made.Seats.IKVehiclePassengersList = [rider];
        hoverBoardAnimationSystem leans = new()
        {
            mainRigidbody = body, mainHoverBoardController = drive, hoverBoardTransform = made.Vehicle.Transform, playerGravityCenter = balance.Transform,
            extraBodyRotation = Aside, limitBodyRotationX = 16, limitBodyRotationZ = 16, addMovementToArms = true,
        };
        made.Vehicle.Add(leans);
        // Drive and animation refer to each other, so this second half waits until both exist.
        drive.mainHoverBoardAnimationSystem = leans;
        // Without a motor the board sinks by .28, which leaves .02 of the .3 that it floats.
        made.Vehicle.Add(new Cushion { craft = drive, chassis = board.Transform, hangs = Floats - .02f });
        Gangway.Give(made.Vehicle, made.Seats);
        return made.Finish(new()
        {
            Eyes = new(0, 1.62f, .1f), Behind = 4.2f,
            OwnKeys = [Outfit.Key(Jump, buttonType.getKeyDown, new() { drive.inputJump }), .. Outfit.HeldKey(Brake, drive.inputHoldOrReleaseBrake)],
        }, new(0, .1f, -.4f));
    }

    /// <summary>
    /// Makes one lift whose force is a quarter of the weight divided by the square of the share of
    /// its reach left at floating height. For a corner at .03 that share is (.95 - .3 - .03) / .95,
    /// about .65, so 208 newtons become about 489. The reach must stay greater than Floats and at.Y
    /// together: when they are equal it divides by zero, and beyond that the square hides the wrong
    /// sign.
    /// </summary>
    static hoverEngineSettings Lift(SceneObject board, Vector3 at)
    {
        const float high = .95f;
        // Raises makes new particles at each call, so making these smaller for a board leaves
        // those of other craft alone.
        var dust = Cushion.Raises();
        (dust.Size, dust.EndSize) = (.08f, .6f);
        dust.Speed = 1.6f;
        dust.Area = new(.1f, .1f, .02f);
        board.Add(new SceneObject("Dust") { dust });
        return new hoverBoardController.boardEngineSettings
        {
            Name = "Lift", engineTransform = Sitting.Mark(board, "Lift", at), maxHeight = high, maxEmission = 34, ParticleSystem = dust,
            engineForce = Weight * 9.8f / 4 / MathF.Pow((high - Floats - at.Y) / high, 2),
        };
    }
}
