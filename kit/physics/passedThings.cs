namespace Qorvel;

/// <summary>Parts of things that pass through a character while he holds them and, once he has let go, until they are out of his body.</summary>
public class passedThings(playerController who, Collider carried = null)
{
    /// <summary>Metres by which things that only touch may overlap.</summary>
    const float Skin = .03f;

    readonly List<Collider> parts = [], within = [];

    public bool None => parts.Count == 0;

    public void Add(SceneObject thing)
    {
        foreach (var part in thing.GetAllBelow<Collider>())
        {
            if (part.IsTrigger) continue;

            if (!parts.Contains(part)) parts.Add(part);
            Pass(part, true);
        }
    }

    /// <summary>Makes whatever isn't held any more solid again.</summary>
    /// <param name="atOnce">Wherever it is.</param>
    /// <returns>Whether that is all.</returns>
    public bool Release(Func<Collider, bool> isHeld, bool atOnce)
    {
        within.Clear();
        if (!atOnce && !None && who.capsule is { Enabled: true } body)
        {
            var middle = body.Transform.ToWorldPoint(body.Center);
            var up = body.Transform.Up * MathF.Max(body.Height / 2 - body.Radius, 0);
            Physics.OverlapCapsule(middle - up, middle + up, body.Radius - Skin, within, triggers: false);
        }
        bool all = true;
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            var part = parts[i];
            if (part != null)
            {
                if (isHeld(part)) continue;
                if (within.Contains(part))
                {
                    all = false;
                    continue;
                }
                Pass(part, false);
            }
            parts.RemoveAt(i);
        }
        return all;
    }

    void Pass(Collider part, bool state)
    {
        who.setIgnoreCollisionOnExternalCollider(part, state);
        Physics.Ignore(part, carried, state);
    }
}
