namespace HollowHunt.Bench;

/// <summary>What somebody sees of whoever has caught up with him and holds him until he has turned round.</summary>
sealed class Holdings(List<playerController> hunters)
{
    /// <summary>The share of the time in which a face has to be seen, and of the picture's height that it fills at least.</summary>
    const float Long = 1 / 3f, Large = .09f;

    /// <summary>Seconds: whom a blow killed as the hand came was never held.</summary>
    const float Shortest = .1f;

    public sealed class Holding
    {
        public playerController Holder;
        public float Lasted, Seen;
        public bool KillsHimself = true;

        public bool IsMissed => Lasted > Shortest && Seen < Lasted * Long;

        public override string ToString() => $"held by {Holder.Get<Mind>().creature.Name} for {Lasted:0.0} s, its face seen for {Seen:0.0}"
            + (KillsHimself ? "" : ", killed by another");
    }

    public List<Holding> All { get; } = [];

    Holding now;

    public void Look(Camera eyes, float frame)
    {
        var holder = hunters.Find(static hunter => hunter.Get<Mind>()?.Now is Seizes);
        if (holder != now?.Holder) now = null;
        if (holder == null) return;

        if (now == null) All.Add(now = new() { Holder = holder });
        now.Lasted += frame;
        var creature = holder.Get<Mind>().creature;
        var face = Guise.FaceOf(holder.SceneObject, creature.Face);
        var half = new Vector3(0, creature.Face.Height / 2, 0);
        bool inside = eyes.WorldToViewport(face) is { X: > .05f and < .95f, Y: > .05f and < .95f, Z: > .3f };
        if (inside && eyes.WorldToViewport(face + half).Y - eyes.WorldToViewport(face - half).Y > Large
            && !Engine.Physics.Line(eyes.Transform.Position, face, GameLayers.Ground, triggers: false)) now.Seen += frame;
    }

    /// <summary>Whoever is held when he dies.</summary>
    public void End(playerController killer)
    {
        if (now != null) now.KillsHimself = now.Holder == killer;
    }
}
