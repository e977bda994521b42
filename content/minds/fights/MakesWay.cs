namespace HollowHunt;

/// <summary>Steps out of the way of a player who aims past him at somebody else.</summary>
public sealed class MakesWay : AsideState
{
    /// <summary>Metres before a muzzle in which he minds, and to each side of its way that have to be free.</summary>
    const float Ahead = 12, Aside = .8f;

    /// <summary>Seconds from one look to the next, and by how many more where nobody plays.</summary>
    const float Looks = .3f, Seldom = 2;

    playerController player;
    float next;

    public override bool LetsBrain => true;

    public override void Notice()
    {
        if (Time.Now < next || !mind.IsFree || mind.Now is not (Strikes or WaitsForTurn or GoesRound) || Brain.walkActive) return;

        next = Time.Now + Looks;
        if (player is null or { IsDestroyed: true }) player = playerController.All.FirstOrDefault(static who => who.IsPlayed && who.ActiveAndEnabled);
        if (player == null) next += Seldom;
        if (player == null || !player.isPlayerAiming()
            || senses.checkCharacterFaction(player.SceneObject, false) || player.Get<usingDevicesSystem>()?.mainCamera is not { } eyes) return;

        Vector3 way = Here - player.Transform.Position, aim = eyes.Transform.Forward.WithY(0).Normalized;
        float along = Vector3.Dot(way, aim);
        var aside = (way - aim * along).WithY(0);
        if (along is <= 0 or > Ahead || aside.Length() > Aside) return;

        var side = aside.Length() > .05f ? aside.Normalized : eyes.Transform.Right.WithY(0).Normalized;
        foreach (int turn in (int[])[1, -1])
            if (Circling.Ground(senses, Here + side * (turn * Aside * 2)) is { } spot && GoTo(spot)) return;
    }
}
