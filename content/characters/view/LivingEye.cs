namespace HollowHunt;

/// <summary>What steps, landings and breath do to the view of somebody who looks out of his own head.</summary>
/// <remarks>
/// The camera rides in the head, so it has its body's movements in time with the feet. Here they are made as large as a
/// player feels them in his own head, or taken out of the view, as he has chosen.
/// </remarks>
public class LivingEye : Behaviour
{
    /// <summary>How much larger than it is a step is shown, with each metre a second; a walk sways enough by itself. A deep landing is deep enough.</summary>
    const float Larger = -.8f, LargerBySpeed = .95f, Step = .022f, Rise = .006f;
    /// <summary>Degrees that the view nods for each metre that the head sinks, and rolls for each degree that the hips do.</summary>
    const float Nod = 26, Roll = .1f;
    /// <summary>Degrees that it rolls along a wall, where he leans less than others see him do.</summary>
    const float RollOnWall = 1.7f;
    /// <summary>Metres that his eyes keep from a wall: whatever hangs there stops nobody, and he would look into it.</summary>
    const float FromWall = .28f;
    /// <summary>The share of the way to the middle of his head that they go for it.</summary>
    const float Deepest = .95f;
    /// <summary>Seconds after which a new height of the head is the usual one.</summary>
    const float GetsUsed = .28f;
    /// <summary>Seconds of sprinting that take somebody's breath, and in which he finds it again.</summary>
    const float Spends = 9, Recovers = 12;

    public playerController Who;
    /// <summary>What else moves the view as he goes; it is below this one.</summary>
    public headBob Bob;

    Transform hips, head;
    float usual, larger, extra, effort, breath, rolled;

    protected override void OnAfterFrame()
    {
        hips ??= Who.animator.GetBone(Bone.Hips);
        head ??= Who.animator.GetBone(Bone.Head);
        float seconds = Time.FrameTime;
        if (hips == null || seconds <= 0) return;

        var up = Who.Transform.Up;
        float height = Vector3.Dot(Transform.Parent.Position - Who.Transform.Position, up);
        usual = usual == 0 ? height : Maths.Lerp(usual, height, Maths.Approach(1 / GetsUsed, seconds));
        effort = Math.Clamp(effort + (Who.running && Who.isMoving ? seconds / Spends : -seconds / Recovers), 0, 1);
        breath += seconds * (.24f + .5f * effort) * MathF.Tau;

        bool within = Who.fullBodyAwarenessActive && !Who.isDead && !Who.driving && !Who.ragdollCurrentlyActive;
        float felt = Settings.Sway, sinks = within ? height - usual : 0, breathes = within ? MathF.Sin(breath) * felt : 0;
        bool onWall = Who.wallRunningActive, leansBy = within && (onWall || Who.playerOnGround && Who.isMoving);
        float leans = leansBy ? MathF.Asin(Math.Clamp(Vector3.Dot(hips.Right, up), -1, 1)) * Maths.Degrees * (onWall ? RollOnWall : Roll) : 0;
        rolled = Maths.Lerp(rolled, leans * felt, Maths.Approach(onWall ? 9 : 20, seconds));

        // slow changes are the body's own: somebody who crouches sees it, whatever he has chosen
        larger = Maths.Lerp(larger, Who.playerOnGround ? MathF.Max(0, Larger + LargerBySpeed * Who.mainRigidbody.Velocity.Length()) : 0,
            Maths.Approach(12, seconds));
        // only downwards, since above may be a ceiling, and without what would shake the eye
        extra = Maths.Lerp(extra, (Math.Clamp(sinks, -Step, Step) - Rise) * felt * larger, Maths.Approach(26, seconds));
        float shown = sinks * (felt - 1) + extra;
        Transform.LocalPosition = Transform.Parent.ToLocalDirection(up) * (shown + breathes * (.002f + .006f * effort));
        if (within) Transform.Position -= TooNear(up);
        Transform.LocalRotation = Quaternion.Euler(-sinks * Nod * felt + breathes * (.08f + .45f * effort), 0, rolled);
        if (within && !Bob.externalShakingActive)
            Transform.LocalRotation *= Quaternion.Lerp(Quaternion.Identity, Bob.Transform.LocalRotation.Inverted, 1 - felt);
    }

    /// <summary>
    /// How far his eyes go back into his head, which isn't drawn for them, as he comes up to a wall. Whoever looks down would see his own neck from there.
    /// </summary>
    Vector3 TooNear(Vector3 up)
    {
        var ahead = (Transform.Position - head.Position).OnPlane(up);
        float far = ahead.Length(), level = far > 0 ? Vector3.Dot(Transform.Parent.Forward, ahead / far) * 2 - 1 : 0;
        return level > 0 && Physics.Ray(Transform.Position - ahead, ahead / far, out var wall, far + FromWall, GameLayers.Opaque, triggers: false)
            ? ahead * level * MathF.Min(Deepest, (far + FromWall - wall.Distance) / far) : default;
    }
}
