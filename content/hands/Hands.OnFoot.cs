namespace HollowHunt;

/// <summary>Going somewhere and looking at something as a player does: with keys and mouse, or with the sticks of a gamepad if he used that last.</summary>
partial class Hands
{
    /// <summary>Metres from a place at which one is there, and degrees from a thing at which one looks at it.</summary>
    const float Near = .25f, NearByKeys = .4f, NearBySwinging = .95f, Straight = 1.5f;

    /// <summary>A hand moves the mouse so many pixels for a degree, and in one frame at most.</summary>
    const float PixelsPerDegree = 4, MostPixels = 70;

    /// <summary>Off by so many degrees one tilts the stick as far as it goes, and at least so far that it is felt.</summary>
    const float FullTilt = 25, LeastTilt = .25f;

    static bool HoldsPad => inputManager.Instance is { ShowsGamepad: true };

    /// <summary>The player may have chosen others than usual.</summary>
    static (Vector2 Way, KeyCode Key)[] Strides
    {
        get
        {
            var ((left, right), (back, ahead)) = (Input.KeysOf("Horizontal"), Input.KeysOf("Vertical"));
            return [(Vector2.UnitY, ahead), (-Vector2.UnitY, back), (Vector2.UnitX, right), (-Vector2.UnitX, left)];
        }
    }

    /// <summary>What gives the directions where the player can't turn his camera; else null.</summary>
    Transform StandingView =>
        Player.Get<playerComponentsManager>().mainPlayerCamera is { } rig && !rig.isCameraTypeFree() ? rig.getLockedCameraTransform() : null;

    Transform Eye => Player.Get<playerComponentsManager>().mainPlayerCamera.mainCamera.Transform;

    /// <summary>Straight on, and round nothing.</summary>
    IEnumerable<float> WalkTo(float x, float z)
    {
        float nearest = float.PositiveInfinity, since = 0;
        bool stepsAside = false;
        while ((new Vector3(x, 0, z) - Player.Transform.Position.WithY(0)) is var way && way.Length() > (StandingView == null ? Near : NearByKeys))
        {
            since += FrameTime;
            if (way.Length() < nearest - .1f) (nearest, since) = (way.Length(), 0);
            if (since > Patience) throw now.Wrong($"he gets no further than {who.Tell()}");

            if (StandingView is { } view)
            {
                stepsAside = true;
                // swinging to and fro he won't come nearer
                if (since > 1 && way.Length() < NearBySwinging) break;

                // as fast as he is he gets so far without another step
                float coasts = Player.mainRigidbody.Velocity.WithY(0).Length() * .2f;
                StepBy(view, way.Length() > coasts ? way.Normalized : default);
                yield return FrameTime;
                continue;
            }
            // it is his own again, and straight on is enough
            if (stepsAside) LetGoOfSteps();
            stepsAside = false;
            var off = Off(way, Eye.Forward.WithY(0));
            Turn(off with { Y = 0 });
            // slowly at the end, and not before he looks there
            bool walks = MathF.Abs(off.X) < 30 && (way.Length() > .8f || (int)(since / FrameTime) % 3 == 0);
            if (HoldsPad) Devices.Move(Gamepad, GamepadAxis.LeftY, walks ? 1 : 0);
            else if (walks) Devices.Press(Strides[0].Key);
            else Devices.Release(Strides[0].Key);
            yield return FrameTime;
        }
        LetGoOfSteps();
        Turn(default);
        yield return .3f;
    }

    static void LetGoOfSteps()
    {
        foreach (var (_, key) in Strides) Devices.Release(key);
        if (!HoldsPad) return;

        Devices.Move(Gamepad, GamepadAxis.LeftX, 0);
        Devices.Move(Gamepad, GamepadAxis.LeftY, 0);
    }

    /// <summary>With the keys or the tilt that lead there in the picture.</summary>
    static void StepBy(Transform view, Vector3 way)
    {
        Vector2 wanted = new(Vector3.Dot(way, view.Right), Vector3.Dot(way, view.Forward));
        if (HoldsPad)
        {
            Devices.Move(Gamepad, GamepadAxis.LeftX, wanted.X);
            Devices.Move(Gamepad, GamepadAxis.LeftY, wanted.Y);
            return;
        }
        // between two keys he presses both
        foreach (var (step, key) in Strides)
        {
            if (Vector2.Dot(step, wanted) > .4f) Devices.Press(key);
            else Devices.Release(key);
        }
    }

    IEnumerable<float> LookAt(Vector3 place)
    {
        for (float waited = 0; ; waited += FrameTime)
        {
            var off = Off(place - Eye.Position, Eye.Forward);
            if (off.Length() < Straight) break;
            if (waited > Patience) throw now.Wrong($"he can't turn there, but is {off} degrees off: {who.Tell()}");

            Turn(off);
            yield return FrameTime;
        }
        Turn(default);
        yield return Tap;
    }

    /// <summary>Degrees to the right and up.</summary>
    static Vector2 Off(Vector3 way, Vector3 ahead) =>
        new(Vector3.SignedAngle(ahead.WithY(0), way.WithY(0), Vector3.Up), (Rise(way) - Rise(ahead)) * Maths.Degrees);

    static float Rise(Vector3 way) => MathF.Atan2(way.Y, way.WithY(0).Length());

    static void Turn(Vector2 degrees)
    {
        if (!HoldsPad)
        {
            Devices.MoveMouse((degrees * PixelsPerDegree).ClampLength(MostPixels));
            return;
        }
        var tilt = degrees == default ? default : Vector2.Normalize(degrees) * Math.Clamp(degrees.Length() / FullTilt, LeastTilt, 1);
        Devices.Move(Gamepad, GamepadAxis.RightX, tilt.X);
        Devices.Move(Gamepad, GamepadAxis.RightY, tilt.Y);
    }
}
