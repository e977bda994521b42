namespace Qorvel;

/// <summary>Small sums, texts and lists.</summary>
public static partial class Qorvel_Utils
{
    public static float distance(Vector3 positionA, Vector3 positionB) => Vector3.Distance(positionA, positionB);
    public static float Abs(float f) => MathF.Abs(f);

    public static Vector3 ClampMagnitude(Vector3 v, float max, float min)
    {
        float length = v.Length();
        return length > max ? v.Normalized * max : length < min ? v.Normalized * min : v;
    }

    /// <summary>From 0 to 90 degrees: opposite directions count as the same.</summary>
    public static float getAngle(Vector3 v1, Vector3 v2) =>
        MathF.Asin(MathF.Min(Vector3.Cross(v1.Normalized, v2.Normalized).Length(), 1)) * Maths.Degrees;

    /// <summary>The speed with which something thrown reaches its target; -1 on each axis when there is no target.</summary>
    public static Vector3 getParableSpeed(Transform cameraDirectoinTransform, bool objectiveFoundOnRaycast, bool useMaxDistanceWhenNoSurfaceFound,
        Vector3 origin, Vector3 target, Vector3 cameraDirection, float maxDistanceWhenNoSurfaceFound)
    {
        const float Speed = 20;

        if (!objectiveFoundOnRaycast)
        {
            if (!useMaxDistanceWhenNoSurfaceFound) return -Vector3.One;
            target = origin + cameraDirection * maxDistanceWhenNoSurfaceFound;
        }

        var way = target - origin;
        float time = way.Length() / Speed;
        if (time == 0) return Vector3.Zero;

        var up = cameraDirectoinTransform.Up;
        float height = Vector3.Dot(way, up);
        return (way - up * height) / time + up * (height / time + time * Physics.Gravity.Length() / 2);
    }

    /// <summary>Capital letters and digits: at least so many, and less than twice as many.</summary>
    public static string getRandomString(int length)
    {
        const string Signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

        return length <= 0 ? "" : string.Create(Chance.Range(length, 2 * length), 0, (text, _) =>
        {
            for (int i = 0; i < text.Length; i++) text[i] = Signs[Chance.Range(0, Signs.Length)];
        });
    }

    public static void removeNullGameObjectsFromList(List<SceneObject> listToCheck) => listToCheck.RemoveAll(o => o == null);

    public static Vector2 getScreenResolution() => Screen.Size;

    /// <summary>Selects what a gamepad acts on; without a gamepad nothing is selected.</summary>
    public static void setSelectedGameObjectOnUI(bool ignoreCheckGamepad, bool isUsingGamepad, SceneObject newGameObject, bool showDebugPrint)
    {
        bool select = isUsingGamepad && !ignoreCheckGamepad && newGameObject != null;
        Interface.Select(select ? newGameObject : null, forKeys: select);
        if (!showDebugPrint) return;

        if (select) Log.Info($"enabling {newGameObject.Name}");
        Log.Info(newGameObject == null ? "removing UI element as selected" : $"setting new UI element as selected {newGameObject.Name}");
    }

    /// <summary>The four ways to swipe over the screen.</summary>
    public static class swipeDirections
    {
        public static readonly Vector2 up = new(0, 1), down = new(0, -1), right = new(1, 0), left = new(-1, 0);
    }
}
