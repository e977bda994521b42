namespace Qorvel;

/// <summary>A line between two places, along which characters slide hanging from a trolley, which comes back by itself.</summary>
public class zipline : Behaviour
{
    const float Near = .01f;
    /// <summary>Shares of the speed by which a rider changes it in a second.</summary>
    const float Steers = 1;
    const float PushedOff = 2;

    /// <summary>Metres a second at first, at least and at most.</summary>
    public float speed, minSpeed, maxSpeed;
    public bool ziplineConnected = true;
    /// <summary>By which the cable grows when it is connected, in metres a second.</summary>
    public float connectZiplineSpeed = 5;
    /// <summary>A share of the way that the cable is longer.</summary>
    public float extraDistance;
    public IKZiplineInfo IKZipline = new();
    public Transform initialPosition, finalPosition, movingTransform;
    /// <summary>The cable, and what it hangs on: its length is the pivot's size along Z.</summary>
    public Transform middleLine, middleLinePivot;
    public electronicDevice deviceManager;
    public Collider trigger;

    [RunTime] public bool usingZipline;
    [RunTime] public SceneObject currentPlayer;

    /// <summary>Where the limbs of someone who hangs on it belong.</summary>
    public class IKZiplineInfo
    {
        public List<IKGoalsZiplinePositions> IKGoals = [];
        public List<IKHintsZiplinePositions> IKHints = [];
        public Transform bodyPosition;
    }

    public class IKGoalsZiplinePositions
    {
        public LimbGoal limb;
        public Transform position;
    }

    public class IKHintsZiplinePositions
    {
        public LimbHint limb;
        public Transform position;
    }

    SceneObject presser;
    playerComponentsManager rider;
    float originalSpeed;
    Routine connectCoroutine;

    protected override void OnStart()
    {
        trigger ??= Get<Collider>();
        deviceManager ??= Get<electronicDevice>();
        originalSpeed = speed;
        if (this.Lacks(movingTransform) || this.Lacks(initialPosition) || this.Lacks(finalPosition)) return;

        movingTransform.Angles = movingTransform.Angles with { Y = Quaternion.Look(finalPosition.Position - movingTransform.Position).Angles.Y };
        if (ziplineConnected) return;

        Stretch(Vector3.Distance(middleLine.Position, initialPosition.Position));
        trigger.Enabled = false;
    }

    protected override void OnFrame()
    {
        var goal = (usingZipline ? finalPosition : initialPosition).Position;
        if (usingZipline)
        {
            if (rider == null || rider.mainPlayerController.isDead)
            {
                Release(pushes: false);
                return;
            }
            float steers = rider.mainPlayerInputManager?.getPlayerMovementAxis().Y ?? 0;
            if (steers != 0) speed = Math.Clamp(speed * (1 + MathF.Sign(steers) * Steers * Time.FrameTime), minSpeed, maxSpeed);
        }
        movingTransform.Position = Vector3.MoveTowards(movingTransform.Position, goal, speed * Time.FrameTime);
        if (usingZipline && Vector3.Distance(movingTransform.Position, goal) < Near) Release(pushes: false);
    }

    protected override void OnDisable()
    {
        if (usingZipline) Release(pushes: false);
    }

    /// <summary>Presses the button.</summary>
    public void setCurrentUser(SceneObject user) => presser = user;

    public void setCurrentPlayer(SceneObject player)
    {
        if (usingZipline) return;

        (currentPlayer, rider) = (player, player?.Get<playerComponentsManager>());
    }

    /// <summary>Begins a ride, or lets go of it.</summary>
    public void activateZipLine()
    {
        if (usingZipline)
        {
            // nobody else can shake him off
            if (presser != null && presser != currentPlayer) deviceManager?.setUsingDeviceState(true);
            else Release(pushes: true);
            return;
        }
        // somebody else may have come near since
        if (presser != null) setCurrentPlayer(presser);
        if (ziplineConnected && rider != null && !rider.mainPlayerController.isDead) Begin();
    }

    public void setZiplineConnectedState(bool state)
    {
        ziplineConnected = state;
        trigger?.Enabled = state;
        if (state && middleLine is not null) StartRoutine(ref connectCoroutine, Connect());
    }

    void Begin()
    {
        var who = rider.mainPlayerController;
        usingZipline = true;
        movingTransform.Position = initialPosition.Position;
        rider.mainIKSystem?.ziplineState(true, IKZipline);
        SetRiding(true);
        who.setPlayerAndCameraParent(movingTransform);
        who.playerTransform.LocalRotation = Quaternion.Identity;
    }

    void Release(bool pushes)
    {
        usingZipline = false;
        var push = pushes ? (movingTransform.Forward - Vector3.UnitY / 2) * speed * PushedOff : default;
        var along = (finalPosition.Position - initialPosition.Position).Normalized * speed;
        speed = originalSpeed;
        deviceManager?.setUsingDeviceState(false);
        if (trigger != null) trigger.Enabled = ActiveAndEnabled && ziplineConnected;
        if (rider == null) return;

        var who = rider.mainPlayerController;
        rider.mainIKSystem?.ziplineState(false, null);
        who.setPlayerAndCameraParent(null);
        SetRiding(false);
        rider.mainUsingDevicesSystem?.disableIcon();
        rider.mainUsingDevicesSystem?.clearDeviceList();
        // he hung, and didn't fall
        who.setLastTimeFalling();
        if (!pushes) return;

        // and goes on as fast as the line took him
        who.momentum = along.WithY(0);
        if (who.mainRigidbody != null) who.mainRigidbody.Velocity = along;
        who.useJumpPlatform(push, ForceMode.Impulse);
        // without a jump of his own in the air
        who.jumpInput = false;
    }

    void SetRiding(bool state)
    {
        var who = rider.mainPlayerController;
        if (who.mainCollider != null) who.mainCollider.IsTrigger = state;
        who.changeScriptState(!state, this);
        who.setHeadTrackCanBeUsedState(!state);
        who.enableOrDisablePlayerControllerScript(!state);
        if (who.mainRigidbody != null && !who.isDead) who.mainRigidbody.IsKinematic = state;
        who.setUsingDeviceState(state, this);
        Get<deviceStringAction>()?.changeActionName(state);
    }

    IEnumerator<Wait> Connect()
    {
        float length = Vector3.Distance(middleLine.Position, finalPosition.Position) * (1 + extraDistance);
        for (float now = 1; now < length; now += connectZiplineSpeed * Time.FrameTime)
        {
            Stretch(now);
            yield return Wait.Frame;
        }
        Stretch(length);
    }

    void Stretch(float length) => middleLinePivot.LocalScale = new(1, 1, length);
}
