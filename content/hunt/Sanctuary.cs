namespace HollowHunt;

/// <summary>Where the player begins: until the hunt is on, those who wander go round it if they can.</summary>
public class Sanctuary : Behaviour
{
    /// <summary>The number of an area of its own on the ground.</summary>
    const int Area = 3;

    /// <summary>How many times as long ways through it seem at first, when somebody may come to be seen.</summary>
    const int Detour = 3;

    /// <summary>How many times as long ways through it seem later, when nobody may come.</summary>
    const int LateDetour = 12;

    /// <summary>Seconds before the hunt from which on it is late.</summary>
    const float Late = 14;

    const float Width = 36;

    public factionSystemCustom sides;

    bool isLate;

    /// <summary>Before the ground is made.</summary>
    public static SceneObject At(Vector3 place, factionSystemCustom sides) =>
        new("Sanctuary") { Position = place, Parts = [new NavZone { Size = new(Width, 5, Width), Area = Area }, new Sanctuary { sides = sides }] };

    protected override void OnStart() => NavMesh.Map.SetCost(Area, Detour);

    protected override void OnFrame()
    {
        if (!isLate && sides.SecondsUntilHunt < Late)
        {
            isLate = true;
            NavMesh.Map.SetCost(Area, LateDetour);
        }
        if (!sides.isTargetPlayerActive) return;

        NavMesh.Map.SetCost(Area, 1);
        Enabled = false;
    }
}
