namespace HollowHunt;

/// <summary>How far an open place goes, the sky as well: whoever leaves it finds himself where he last stood.</summary>
public sealed class SceneEnd : Behaviour
{
    /// <summary>Metres up from the highest ground, and down from the lowest.</summary>
    const float Sky = 45, Deep = 8;

    public playerController who;
    public Box inside;

    Vector3 stood;

    public static SceneObject Of(IEnumerable<SceneObject> place, SceneObject player)
    {
        var corners = place.SelectMany(part => part.GetAllBelow<BoxCollider>()).Where(box => !box.IsTrigger)
            .SelectMany(box => new[] { box.Transform.ToWorldPoint(box.Center - box.Size / 2), box.Transform.ToWorldPoint(box.Center + box.Size / 2) });
        var ground = Box.Around([.. corners]);
        Box inside = new(ground.Min - new Vector3(0, Deep, 0), ground.Max + new Vector3(0, Sky, 0));
        return new("End") { new SceneEnd { who = player.GetBelow<playerController>(), inside = inside } };
    }

    protected override void OnStart() => stood = who.Transform.Position;

    protected override void OnFrame()
    {
        if (who == null) return;

        var place = who.Transform.Position;
        if (!inside.Contains(place)) BringBack();
        else if (who is { playerOnGround: true, driving: false, isDead: false } && who.isUsingRegularGravity()) stood = place;
    }

    void BringBack()
    {
        who.leaveVehicle();
        who.Get<gravitySystem>()?.stopGravityPower();
        who.setPlayerVelocityToZero();
        who.setLastTimeFalling();
        who.Transform.Position = stood;
        who.playerCameraGameObject.Transform.Position = stood;
    }
}
