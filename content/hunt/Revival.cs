namespace HollowHunt;

/// <summary>Another chance: the player stands again, the hunters are driven off, and for a few seconds there is peace.</summary>
public class Revival : Behaviour
{
    public const int PausePriority = 1;
    const float Peace = 8;
    /// <summary>Metres from all ground at which somebody has left the world.</summary>
    const float Fallen = 6;

    public playerController player;

    public void GiveAnotherChance()
    {
        applyDamage.resurrectCharacter(player.SceneObject);
        if (!NavMesh.Sample(player.Transform.Position, Fallen, NavMesh.AllAreas, out _)) BeginAnew();
        Qorvel_Utils.pauseOrResumeAIOnScene(false, PausePriority);
        Screen.Cursor = Cursor.Locked;
        Sounds.Play(Signals.Revived, .7f, group: SoundGroup.Effects);

        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (FarthestLair() is { } lair) hunter.Transform.Position = lair.Position;
        if (Scenes.Find<factionSystemCustom>() is not { } sides) return;

        sides.StopTargetPlayer();
        sides.DelayTargetPlayer(Peace);
    }

    /// <summary>Nobody gets up where there is no ground.</summary>
    void BeginAnew()
    {
        player.Get<ragdollActivator>().quickGetUp();
        player.setPlayerVelocityToZero();
        player.Transform.Position = Scenes.FindObject("PlayerStart").Transform.Position;
    }

    Transform FarthestLair() =>
        SpawnManager.Instance?.patrol?.patrolList.SelectMany(p => p.wayPoints).MaxBy(p => Vector3.Distance(p.Position, player.Transform.Position));
}
