/*
 * Keeps directions and things in one list and lays them out along the strip by how far each lies
 * from where the player faces. updateCompassCurrentEnabledState enters the directions once,
 * addCompassIcon the things. checkUpdateCompass takes the player's angle from Facing, works out
 * each entry's angle in the same measure, and turns the difference into pixels.
 */
namespace Qorvel;

/// <summary>The strip that tells where north is, and what lies which way.</summary>
public partial class mapSystem
{
    public bool compassEnabled;
    /// <summary>Pixels for a degree.</summary>
    public float compassScale = 5, compassOffset;
    public bool showIntermediateDirections = true;
    /// <summary>Icons of things stay at the ends of the strip.</summary>
    public float maximumLeftDistance = -400, maximumRightDistance = 400;
    // it goes by the body, or by where the player looks
    public bool usePlayerTransformOrientationOnCompassOnThirdPerson, usePlayerTransformOrientationOnCompassOnFirstPerson = true,
        usePlayerTransformOrientationOnCompassOnLockedCamera = true;

    [RunTime] public List<compassIconInfo> compassIconList = [];

    /// <summary>
    /// Keeps the directions from being entered again whenever the compass is switched on.
    /// </summary>
    bool compassInitialized;

    public void setCompassEnabledStateAndUpdateState(bool state)
    {
        compassEnabled = state;
        updateCompassCurrentEnabledState();
    }

    public void updateCompassCurrentEnabledState()
    {
        enableOrDisableCompass(compassEnabled);
        // As long as the interface isn't assigned nothing counts as done, so a later call can
        // still enter the directions.
        if (!compassEnabled || compassInitialized || !mainMapUISystemAssigned) return;

        compassInitialized = true;
        // Clockwise from north, because the place in this array times 45 is the direction: east is
        // at 2, so 90 degrees.
        Pane[] directions =
        [
            mainMapUISystem.north, mainMapUISystem.northEast, mainMapUISystem.east, mainMapUISystem.southEast,
            mainMapUISystem.south, mainMapUISystem.southWest, mainMapUISystem.west, mainMapUISystem.northWest,
        ];
        for (int i = 0; i < directions.Length; i++)
        {
            if (directions[i] == null) continue;

            // Even places are north, east, south and west; the others are hidden and left out of
            // the list unless wanted.
            bool shown = i % 2 == 0 || showIntermediateDirections;
            directions[i].SceneObject.Active = shown;
            if (shown) compassIconList.Add(new() { iconRectTransform = directions[i], direction = i * 45, verticalOffset = compassOffset });
        }
    }

    public void enableOrDisableCompass(bool state) => mainMapUISystem?.enableOrDisableCompass(state);

    public compassIconInfo addCompassIcon(SceneObject objectToFollow, SceneObject newCompassIcon, float verticalOffset, bool useCompassClamp)
    {
        if (objectToFollow is null || newCompassIcon is null) return null;

        compassIconInfo icon = new()
        {
            iconTargetTransform = objectToFollow.Transform, iconRectTransform = newCompassIcon.Get<Pane>(), verticalOffset = verticalOffset,
            useCompassClamp = useCompassClamp,
        };
        compassIconList.Add(icon);
        return icon;
    }

    /// <summary>
    /// Takes out the entry only; the icon's object is left as it is.
    /// </summary>
    public void removeCompassIcon(SceneObject compassIcon) => compassIconList.RemoveAll(icon => icon.iconRectTransform?.SceneObject == compassIcon);

    public void checkUpdateCompass()
    {
        var ahead = Facing.Forward;
        // Zero along +Z and 90 along +X, so north is +Z; height doesn't count.
        float facing = MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees;
        foreach (var icon in compassIconList)
        {
            if (icon.iconRectTransform == null) continue;

            float direction = icon.direction;
            if (icon.iconTargetTransform is { IsDestroyed: false } target)
            {
                // Measured from the player himself, even where Facing is a camera.
                var way = target.Position - Player.Position;
                direction = MathF.Atan2(way.X, way.Z) * Maths.Degrees;
            }
            float x = Maths.AngleBetween(facing, direction) * compassScale;
            // At a scale of 5, 90 degrees off makes 450 pixels, held at 400. The directions don't
            // ask for this and run on past the ends.
            if (icon.useCompassClamp) x = Math.Clamp(x, maximumLeftDistance, maximumRightDistance);
            // nobody sees a hair's breadth
            if (MathF.Abs(icon.iconRectTransform.AnchoredPosition.X - x) > .5f) icon.iconRectTransform.AnchoredPosition = new(x, icon.verticalOffset);
        }
    }

    /// <summary>
    /// The first case that fits wins: driving, then a camera lent by a device, then walking. The
    /// lent camera is taken whatever the switches say.
    /// </summary>
    Transform Facing
    {
        get
        {
            var body = playerControllerManager;
            // Worked out first because driving asks for it too. No controller counts as by body,
            // and first person goes before locked camera if both are active.
            bool byBody = body == null || (body.firstPersonActive ? usePlayerTransformOrientationOnCompassOnFirstPerson
                : body.lockedCameraActive ? usePlayerTransformOrientationOnCompassOnLockedCamera : usePlayerTransformOrientationOnCompassOnThirdPerson);
            // a driver's own camera stands still meanwhile: the vehicle has taken its eye
            if (body is { driving: true } && body.getCurrentVehicle() is { } vehicle)
                return byBody ? vehicle.Transform : body.getPlayerCameraManager()?.getMainCamera()?.Transform ?? vehicle.Transform;

            // whoever hides or reads looks out of another place than his head
            if (body is { usingDevice: true } && body.getPlayerCameraManager()?.getMainCamera()?.Transform is { } lent
                && !lent.IsBelow(Player.Root)) return lent;

            return !byBody && body.mainCameraTransform is { } eyes ? eyes : Player;
        }
    }

    /// <summary>A direction, or an object.</summary>
    public class compassIconInfo
    {
        public Pane iconRectTransform;
        public Transform iconTargetTransform;
        /// <summary>Degrees from north, where it follows no object.</summary>
        public float direction;
        /// <summary>
        /// Written only together with a sideways move of more than half a pixel.
        /// </summary>
        public float verticalOffset;
        public bool useCompassClamp;
    }
}
