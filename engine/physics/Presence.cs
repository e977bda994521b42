namespace Engine;

/// <summary>What physics knows of an object that has a body or colliders.</summary>
sealed class Presence(Transform transform)
{
    public readonly Transform Transform = transform;
    public readonly List<Collider> Colliders = [];
    public Body Body;

    /// <summary>The body that the object's colliders are parts of; null where they are static.</summary>
    public Body Owner;

    /// <summary>Waits for <see cref="Physics.Sync"/>.</summary>
    public bool Noted;

    public static Presence Of(Component component) => component.Transform.Presence ??= new(component.Transform);

    /// <summary>Something about the object has changed that the simulation doesn't know yet.</summary>
    public void Note()
    {
        if (Noted) return;

        Noted = true;
        Physics.Note(this);
    }

    /// <summary>The object was moved, by code or with its parent.</summary>
    public void Moved()
    {
        // parts of a body go where it goes
        if (!Noted && (Owner is null || !ReferenceEquals(Owner, Physics.BeingPosed))) Note();
    }

    /// <summary>The nearest running body on the object or above it.</summary>
    public Body FindOwner()
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.Presence?.Body is { Running: true } body) return body;
        return null;
    }

    /// <summary>Has the colliders on an object and below it look for their body again.</summary>
    public static void NoteBelow(Transform top)
    {
        top.Presence?.Note();
        foreach (var child in top.ChildList) NoteBelow(child);
    }
}
