namespace HollowHunt;

/// <summary>What hangs on somebody's back isn't before his own eyes when a blow bends him.</summary>
public class OutOfHisSight : Behaviour
{
    public playerWeaponsManager weapons;
    public Camera eye;
    public IKWeaponSystem[] onBack;

    readonly List<Renderer> parts = [];
    bool[] hidden;

    protected override void OnStart() => hidden = new bool[onBack.Length];

    protected override void OnFrame()
    {
        for (int i = 0; i < onBack.Length; i++)
        {
            bool hides = weapons.fullBodyAwarenessActive && onBack[i] is { carrying: false, moving: false };
            if (hides == hidden[i]) continue;

            hidden[i] = hides;
            onBack[i].weaponSystemManager.weaponSettings.weaponMesh.GetAllBelow(parts);
            foreach (var part in parts) part.HiddenFrom = hides ? eye : null;
            parts.Clear();
        }
    }
}
