namespace Qorvel;

/// <summary>Keeps what comes and goes many times a second, and gives it out again instead of making it anew.</summary>
public static class Qorvel_PoolingSystem
{
    const int DEFAULT_POOL_SIZE = 3;

    static readonly Dictionary<SceneObject, Pool> pools = [];

    /// <summary>A copy of the template, a used one if there is any.</summary>
    public static SceneObject Spawn(SceneObject prefab, Vector3 position, Quaternion rotation) => Spawn(prefab, position, rotation, DEFAULT_POOL_SIZE);

    /// <param name="quantity">Room for so many copies, where this is the first of them.</param>
    public static SceneObject Spawn(SceneObject prefab, Vector3 position, Quaternion rotation, int quantity)
    {
        Init(prefab, quantity);
        return prefab == null ? null : pools[prefab].Spawn(position, rotation);
    }

    public static void Init(SceneObject prefab, int quantity)
    {
        if (prefab != null && !pools.ContainsKey(prefab)) pools[prefab] = new(prefab, quantity);
    }

    /// <summary>Makes copies before they are needed.</summary>
    public static void Preload(SceneObject prefab, int quantity)
    {
        Init(prefab, quantity);
        if (prefab == null || quantity < 1) return;

        var copies = new SceneObject[quantity];
        for (int i = 0; i < quantity; i++) copies[i] = Spawn(prefab, Vector3.Zero, Quaternion.Identity);
        foreach (var copy in copies) Despawn(copy);
    }

    /// <summary>Takes a copy back; destroys whatever else it is given.</summary>
    public static void Despawn(SceneObject obj)
    {
        if (obj == null) return;

        // a copy of a copy belongs to no pool
        if (obj.Get<PoolMember>() is { myPool: not null } member) member.myPool.Despawn(member);
        else obj.Destroy();
    }

    /// <summary>The copies of one template.</summary>
    public sealed class Pool(SceneObject prefab, int quantity)
    {
        readonly Stack<SceneObject> inactive = new(Math.Max(quantity, 0));
        int nextId = 1;

        public SceneObject Spawn(Vector3 position, Quaternion rotation)
        {
            while (inactive.TryPop(out var used))
            {
                // it may have gone with its scene
                if (used == null) continue;

                used.Get<PoolMember>().IsResting = false;
                used.Transform.SetPose(position, rotation);
                used.Active = true;
                return used;
            }

            var copy = prefab.Clone(position, rotation);
            copy.Name = $"{prefab.Name} ({nextId++})";
            copy.Add(new PoolMember { myPool = this });
            copy.Active = true;
            return copy;
        }

        internal void Despawn(PoolMember member)
        {
            if (member.IsResting) return;

            member.IsResting = true;
            member.SceneObject.Active = false;
            inactive.Push(member.SceneObject);
        }
    }

    /// <summary>Marks a copy that belongs to a pool.</summary>
    public sealed class PoolMember : Component
    {
        [RunTime] public Pool myPool;
        internal bool IsResting;
    }
}
