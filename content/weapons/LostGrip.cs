namespace HollowHunt;

/// <summary>What somebody has in his hands as he dies falls beside him, and is his again when he gets up.</summary>
public class LostGrip : Behaviour
{
    public playerWeaponsManager weapons;

    SceneObject fallen;
    IKWeaponSystem lost;

    public void Fall()
    {
        var gun = weapons.usingDualWeapon ? weapons.currentRightIKWeapon : weapons.currentIKWeapon;
        if (gun == null || !weapons.isPlayerCarringWeapon() || fallen != null) return;

        lost = gun;
        fallen = Firearm.Of(gun).Thing.MakeLoose();
        var mesh = gun.weaponSystemManager.weaponSettings.weaponMesh.Transform;
        Scenes.Current.Add(fallen);
        fallen.Transform.SetPose(mesh.Position, mesh.Rotation);
        var body = fallen.Get<Body>();
        body.Velocity = weapons.playerManager.mainRigidbody.Velocity + new Vector3(0, .6f, 0);
        body.AngularVelocity = new(Chance.Range(-2f, 2f), Chance.Range(-3f, 3f), Chance.Range(-2f, 2f));
        if (Get<Collider>() is { } own)
            foreach (var part in fallen.GetAllBelow<Collider>()) Physics.Ignore(part, own);
    }

    public void TakeUp()
    {
        if (fallen == null) return;

        fallen.Destroy();
        fallen = null;
        lost.enableOrDisableWeaponMesh(true);
    }

    // it would hang on his back meanwhile
    protected override void OnAfterFrame()
    {
        if (fallen != null) lost.enableOrDisableWeaponMesh(false);
    }
}
