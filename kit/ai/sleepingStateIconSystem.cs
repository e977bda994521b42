/*
 * Spawns signs over a sleeper, lets them rise, sway, grow and face the camera, and destroys them
 * when their time is up. setSleepState(true) looks up the camera and the length of the sleep and
 * starts the Sleep routine, which calls updateSleepState each physics step; setSleepState(false)
 * stops it and clears the signs. sleepIconList holds the living signs, and transitionColor is the
 * share of the sleep gone by, common to them all.
 */
namespace Qorvel;

/// <summary>Signs that rise over somebody who was put to sleep, and change their colour as he comes round.</summary>
public class sleepingStateIconSystem : Behaviour
{
    /// <summary>Seconds for each sign, and from one to the next.</summary>
    public float lifeTime, spawnRate;
    public int maxNumberOfIconsAtTime;
    public float increaseSizeSpeed;
    public float spawnPositionOffset;
    /// <summary>Its place below <see cref="parentToAttach"/>.</summary>
    public Vector3 localOffset = new(0, 0, .13f);

    /// <summary>The share of the way to where a sign drifts that it goes in a second.</summary>
    public float movementSpeed;
    // metres up and to the sides of that place
    public float verticalSpeed, horizontalMovementAmount, horizontalMovementSpeed;

    public bool changeTextColorToDuration;
    public Color startColor = Color.White, endColor = new(1, 0, 0);

    /// <summary>With a text.</summary>
    public SceneObject sleepIcon;
    public Transform spawnPosition, parentToAttach;
    public health healthManager;

    [RunTime] public bool sleepStateActive;
    [RunTime] public float sleepDuration, transitionColor;
    [RunTime] public List<sleepIconInfo> sleepIconList = [];
    [RunTime] public Transform mainCameraTransform;

    /// <summary>
    /// Lets the first sign appear at once, whatever spawnRate is. It is kept from one sleep to the
    /// next, so a new sleep right after another still waits out the interval.
    /// </summary>
    float lastTimeSpawn = float.NegativeInfinity;
    Routine sleep;

    public class sleepIconInfo
    {
        public Transform iconTransform;
        public float spawnTime;
        public WorldText meshText;
    }

    protected override void OnDisable() => setSleepState(false);

    public void setSleepState(bool state)
    {
        sleepStateActive = state;
        if (!state)
        {
            StopRoutine(ref sleep);
            foreach (var icon in sleepIconList) icon.iconTransform?.SceneObject.Destroy();
            sleepIconList.Clear();
            return;
        }
        getComponents();
        transitionColor = 0;
        // Stays 0 without a health, which leaves the colours alone and keeps updateSleepState from
        // dividing by it.
        sleepDuration = healthManager == null ? 0 : healthManager.getCurrentSedateDuration();
        StartRoutine(ref sleep, Sleep());
    }

    public void getComponents()
    {
        // A known camera also means that the place below parentToAttach has been settled, so both
        // are done once. While no camera is found, each new sleep tries again.
        if (mainCameraTransform != null) return;

        mainCameraTransform = Qorvel_Utils.findMainPlayerCameraTransformOnScene();
        if (parentToAttach == null || Transform.Parent == parentToAttach) return;

        Transform.SetParent(parentToAttach);
        Transform.LocalPosition = localOffset;
    }

    IEnumerator<Wait> Sleep()
    {
        while (true)
        {
            updateSleepState();
            yield return Wait.PhysicsStep;
        }
    }

    public void updateSleepState()
    {
        float step = Time.PhysicsStep;
        if (Time.Now > lastTimeSpawn + spawnRate && sleepIconList.Count < maxNumberOfIconsAtTime && sleepIcon != null) Spawn();

        bool changes = changeTextColorToDuration && sleepDuration > 0;
        // Runs backwards because RemoveAt moves only the later signs, which have had their turn
        // already.
        for (int i = sleepIconList.Count - 1; i >= 0; i--)
        {
            var (icon, text) = (sleepIconList[i].iconTransform, sleepIconList[i].meshText);
            if (icon == null || Time.Now > sleepIconList[i].spawnTime + lifeTime)
            {
                icon?.SceneObject.Destroy();
                sleepIconList.RemoveAt(i);
                continue;
            }

            var aside = icon.Right * (horizontalMovementAmount * MathF.Sin(Time.Now * horizontalMovementSpeed));
            // The offset starts from where the sign is now, so it never arrives but moves on
            // steadily: with verticalSpeed 1 and movementSpeed 5, a step of .02 seconds takes it
            // .1 up, or 5 a second. The clamp holds one step to the whole offset at most.
            icon.Position += (aside + Vector3.Up * verticalSpeed) * Math.Clamp(step * movementSpeed, 0, 1);
            icon.LocalScale += Vector3.One * (increaseSizeSpeed * step);
            // Looks along the line from the camera to the sign, away from the viewer.
            if (mainCameraTransform != null) icon.Rotation = Quaternion.Look(icon.Position - mainCameraTransform.Position);
            if (changes && text != null) text.Color = Color.Lerp(startColor, endColor, Math.Clamp(transitionColor, 0, 1));
        }
        // Adds up to 1 over the sleep: at 10 seconds and steps of .02 it grows by .002 each time
        // and is full after 500 steps. From there on the clamp above holds endColor.
        if (changes) transitionColor += step / sleepDuration;
    }

    void Spawn()
    {
        var place = spawnPosition == null ? Transform : spawnPosition;
        var icon = sleepIcon.Clone(place.Position + Vector3.Up * spawnPositionOffset, place.Rotation);
        icon.Transform.SetParent(place);
        icon.Active = true;
        // The text may sit on the sign itself or on an object below it; a sign with none still
        // rises, only without a change of colour.
        var text = icon.Get<WorldText>() ?? icon.GetBelow<WorldText>(inactiveToo: true);
        text?.Color = startColor;
        sleepIconList.Add(new() { iconTransform = icon.Transform, spawnTime = Time.Now, meshText = text });
        lastTimeSpawn = Time.Now;
    }
}
