namespace HollowHunt;

/// <summary>Another chance: the player stands again, the hunters are driven off, and for a few seconds there is peace.</summary>
public class Revival : Behaviour
{
    public const int PausePriority = 1;
    const float Peace = 8;
    /// <summary>Metres from all ground at which somebody has left the world.</summary>
    const float Fallen = 6;

    /// <summary>Metres between hunters that begin anew.</summary>
    const float Apart = 14;

    static readonly Vector3 Eyes = new(0, 1.5f, 0);

    public playerController player;

    /// <summary>The seconds for which the player lasted by himself, once he has run on after a death.</summary>
    [RunTime] public float? LastedAlone;

    public void GiveAnotherChance()
    {
        LastedAlone ??= Scenes.Find<SurvivalObjective>()?.survivalTime;
        applyDamage.resurrectCharacter(player.SceneObject);
        if (!NavMesh.Sample(player.Transform.Position, Fallen, NavMesh.AllAreas, out _)) BeginAnew();
        Qorvel_Utils.pauseOrResumeAIOnScene(false, PausePriority);
        Screen.Cursor = Cursor.Locked;
        Sounds.Play(Signals.Revived, .7f, group: SoundGroup.Effects);

        DriveOff();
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

    /// <summary>Each to a place of its own, far away and out of sight.</summary>
    void DriveOff()
    {
        if (SpawnManager.Instance is not { patrol: not null } spawner) return;

        var here = player.Transform.Position;
        var places = spawner.patrol.patrolList.SelectMany(p => p.wayPoints).Select(p => p.Position)
            .OrderBy(place => Physics.Line(here + Eyes, place + Eyes, GameLayers.Ground, triggers: false) ? 0 : 1)
            .ThenByDescending(place => Vector3.Distance(place, here)).ToList();
        foreach (var hunter in spawner.monstersSpawned)
        {
            if (places.Count == 0) return;

            var lair = places[0];
            hunter.Transform.Position = lair;
            // the last ones have to share what is left
            if (places.Exists(IsApart)) places.RemoveAll(place => !IsApart(place));

            bool IsApart(Vector3 place) => Vector3.Distance(place, lair) > Apart;
        }
    }
}
