namespace Qorvel;

/// <summary>Noises, and who hears them.</summary>
public static partial class applyDamage
{
    static readonly List<Collider> listeners = [];

    /// <summary>Tells everybody within the radius who can hear.</summary>
    public static void sendNoiseSignal(float noiseRadius, Vector3 noisePosition, int noiseLyaer, float noiseDecibels, bool forceNoiseDetection, int noiseID)
    {
        Physics.OverlapSphere(noisePosition, noiseRadius, listeners, noiseLyaer);
        for (int i = 0; i < listeners.Count; i++)
            if (Own<findObjectivesSystem>(listeners[i].SceneObject) is { } mind && !HeardBefore(i))
                mind.checkNoisePosition(noisePosition, noiseDecibels, forceNoiseDetection, noiseID);
        listeners.Clear();
    }

    /// <summary>Tells only whoever is nearest, and answers who that was; null when that is nobody who hears.</summary>
    public static SceneObject sendNoiseSignalToClosestAI(float noiseRadius, Vector3 noisePosition, int noiseLyaer, float noiseDecibels,
        bool forceNoiseDetection, int noiseID)
    {
        Physics.OverlapSphere(noisePosition, noiseRadius, listeners, noiseLyaer);
        var closest = listeners.MinBy(c => Vector3.DistanceSquared(c.Transform.Position, noisePosition))?.SceneObject;
        listeners.Clear();
        if (Own<findObjectivesSystem>(closest) is not { } mind) return null;

        mind.checkNoisePosition(noisePosition, noiseDecibels, forceNoiseDetection, noiseID);
        return closest;
    }

    /// <summary>Through another collider of the same object.</summary>
    static bool HeardBefore(int listener)
    {
        for (int i = 0; i < listener; i++)
            if (listeners[i].SceneObject == listeners[listener].SceneObject) return true;
        return false;
    }
}
