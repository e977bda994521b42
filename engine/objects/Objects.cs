namespace Engine;

/// <summary>Cloning and destroying; all of it harmless on null and on what is gone.</summary>
public static class Objects
{
    /// <summary>Gone at the end of the frame, or of the frame in which the seconds of game time are over.</summary>
    public static void Destroy(this EngineObject target, float seconds = 0)
    {
        if (target != null) Life.DestroyLater(target, seconds);
    }

    public static void DestroyNow(this EngineObject target)
    {
        if (target != null) Life.End(target);
    }

    /// <summary>A copy in the current scene, unless that is only being built, or below a parent, standing there as the original does in its own.</summary>
    public static SceneObject Clone(this SceneObject original, Transform parent = null)
    {
        if (original == null) return null;

        var copy = Cloner.Copy(original);
        return Place(copy, parent);
    }

    public static SceneObject Clone(this SceneObject original, Vector3 position, Quaternion rotation, Transform parent = null)
    {
        if (original == null) return null;

        var copy = Cloner.Copy(original);
        // posed before it is created, so that its first steps see the right place
        if (parent != null) (position, rotation) = (parent.ToLocalPoint(position), parent.Rotation.Inverted * rotation);
        copy.Transform.LocalPosition = position;
        copy.Transform.LocalRotation = rotation;
        return Place(copy, parent);
    }

    /// <summary>A copy of the whole object, answered by its component of the same kind.</summary>
    public static T Clone<T>(this T original, Transform parent = null) where T : Component =>
        original == null ? null : (T)original.SceneObject.Clone(parent).Components[original.SceneObject.OwnComponents.IndexOf(original)];

    public static T Clone<T>(this T original, Vector3 position, Quaternion rotation, Transform parent = null) where T : Component =>
        original == null ? null : (T)original.SceneObject.Clone(position, rotation, parent).Components[original.SceneObject.OwnComponents.IndexOf(original)];

    static SceneObject Place(SceneObject copy, Transform parent)
    {
        if (parent != null) copy.Transform.SetParent(parent, keepWorldPose: false);
        else if (!Background.IsForLater) Scenes.Current.Add(copy);
        return copy;
    }
}
