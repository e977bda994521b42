namespace HollowHunt;

/// <summary>Whoever stands between a player and the camera behind him dissolves, as far as he covers him.</summary>
public class SeenThrough : Behaviour
{
    /// <summary>Metres around the line from one to the other, and those before a player in which nobody hides him.</summary>
    const float Around = .3f, Free = .45f;

    const int people = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;

    public playerCamera view;
    public Transform eyes, player;

    readonly List<Collider> met = [];
    readonly HashSet<playerCullingSystem> dissolved = [], now = [];

    protected override void OnAfterFrame()
    {
        now.Clear();
        var way = player.Position - eyes.Position;
        if (way.Length() > Free * 2 && !view.firstPersonActive && !view.fullBodyAwarenessActive) Look(way);
        foreach (var one in dissolved)
            if (!now.Contains(one) && one is { IsDestroyed: false }) one.setPauseCullingState(true);
        dissolved.Clear();
        dissolved.UnionWith(now);
    }

    void Look(Vector3 way)
    {
        met.Clear();
        Physics.OverlapCapsule(eyes.Position, player.Position - way.Normalized * Free, Around, met, people, triggers: false);
        foreach (var part in met)
        {
            if (applyDamage.getCharacter(part.SceneObject)?.Get<playerController>() is not { usedByAI: true } who) continue;

            var veil = who.Get<playerCullingSystem>() ?? Veil(who);
            // the nearer he is to the camera, the less is left of him
            veil.minDistanceToApplyShader = way.Length() * 1.6f;
            veil.setPauseCullingState(false);
            now.Add(veil);
        }
    }

    playerCullingSystem Veil(playerController who)
    {
        playerCullingSystem made = new()
        {
            playerTransform = who.Get<Animator>()?.GetBone(Bone.Head) ?? who.Transform, cameraTransform = eyes, mainPlayerCamera = view,
            cullingShader = Shader.Stippled, slerpCullingSpeed = 10, playerGameObjectWithChildList = [who.SceneObject],
        };
        who.SceneObject.Add(made);
        return made;
    }
}
