namespace HollowHunt;

/// <summary>What there is to know about a machine that somebody looks into, and what starts it.</summary>
public class Attendant : Behaviour
{
    public workingStationSystem machine;
    public Action switches;
    /// <summary>What it makes of what.</summary>
    public string work = "";
    /// <summary>What it works on, if that has to be put in.</summary>
    public (string Name, int Amount) needs;

    playerComponentsManager who;

    /// <returns>Null for a chest.</returns>
    public static Attendant Of(inventoryBankSystem bank) =>
        bank == null ? null : Scenes.FindAll<Attendant>().Find(one => one.machine.inventoryBankEnergySource == bank);

    /// <summary>Null when it can start.</summary>
    public string Lacks
    {
        get
        {
            var inside = machine.inventoryBankEnergySource;
            return machine.currentEnergyAmount < 1 && inside.getInventoryObjectAmountByName(machine.energyObjectName) < 1 ? "There is no coal in it."
                : needs.Amount > 0 && inside.getInventoryObjectAmountByName(needs.Name) < needs.Amount ? "There is too little ore in it." : null;
        }
    }

    public void SetPlayer(SceneObject player) => who = player?.Get<playerComponentsManager>();

    public void StartOrStop()
    {
        if (!machine.stationActive && Lacks is { } why) who?.mainPickUpsScreenInfo?.recieveInfo(why);
        else switches();
    }
}

/// <summary>Tells whoever looks into a machine what it does, whether it runs, and what it lacks.</summary>
public class MachineWords : Behaviour
{
    public inventoryBankUISystem menu;
    public Label title, work, state;
    public SceneObject all;
    public Button start;

    Attendant machine;

    protected override void OnEnable()
    {
        machine = Attendant.Of(menu.currentInventoryBankSystem);
        all.Active = machine != null;
        title.Text = machine?.machine.stationName ?? "Chest";
        work.Text = machine?.work ?? "";
    }

    protected override void OnFrame()
    {
        if (machine == null) return;

        bool runs = machine.machine.stationActive;
        string lacks = runs ? null : machine.Lacks;
        state.Text = runs ? "It is at work." : lacks ?? "It stands still.";
        start.GetBelow<Label>().Text = runs ? "Stop it" : "Start it";
        start.Interactable = lacks is null;
    }

    public void StartOrStop() => machine?.StartOrStop();
}
