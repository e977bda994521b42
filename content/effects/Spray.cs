namespace HollowHunt;

/// <summary>One kind of small flying things. All of a kind share one cloud in a scene, wherever they come from, and grow sparse when there are many.</summary>
public sealed class Spray(string name, Func<Particles> make) : DataAsset
{
    Particles cloud;

    Particles Cloud
    {
        get
        {
            if (cloud != null) return cloud;

            cloud = make();
            (cloud.PlaysAtStart, cloud.Loops) = (false, false);
            Scenes.Current.Add(new SceneObject(name) { cloud });
            return cloud;
        }
    }

    /// <summary>How many fly now.</summary>
    public int Count => cloud != null ? cloud.Count : 0;

    /// <summary>Throws some out, ahead as seen from a place.</summary>
    public void Throw(int count, Vector3 from, Quaternion ahead, Vector3 carried = default)
    {
        float room = 1 - (float)Cloud.Count / cloud.Most;
        cloud.Emit((int)MathF.Ceiling(count * room), from, ahead, carried);
    }

    /// <summary>One that flies from here to there.</summary>
    public void Send(Vector3 from, Vector3 to, float speed)
    {
        float far = Vector3.Distance(from, to);
        if (far > .01f) Cloud.Send(from, (to - from) * (speed / far), far / speed);
    }
}
