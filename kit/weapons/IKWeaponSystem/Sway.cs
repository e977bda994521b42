namespace Qorvel;

/// <remarks>How it trails behind the view, bobs with the steps and idles.</remarks>
public partial class IKWeaponSystem
{
    public weaponSwayInfo firstPersonSwayInfo = new(), runFirstPersonSwayInfo = new();
    public weaponSwayInfo thirdPersonSwayInfo = new(), runThirdPersonSwayInfo = new();

    public bool useWeaponIdle;
    /// <summary>Seconds of standing still before it begins.</summary>
    public float timeToActiveWeaponIdle = 3;
    public Vector3 idlePositionAmount, idleRotationAmount, idleSpeed;

    [RunTime] public bool weaponSwayPaused;

    /// <summary>One physics step of it.</summary>
    public void setWeaponSway(in swayStep step) { }
    /// <summary>Brings it back to where it rests.</summary>
    public void resetSwayValue() { }
    public void setWeaponSwayPausedState(bool state) => weaponSwayPaused = state;

    /// <summary>What its bearer does in this step, and where the player looks.</summary>
    public readonly record struct swayStep
    {
        public bool running { get; init; }
        public bool shooting { get; init; }
        public bool onGround { get; init; }
        public bool externalShakingActive { get; init; }
        public bool usingDevice { get; init; }
        public bool isThirdPersonView { get; init; }
        public bool canMove { get; init; }
        public bool isFullBodyAwarenessActive { get; init; }
        public Vector2 look { get; init; }
        public Vector2 movement { get; init; }
    }
}
