using System.Globalization;

namespace Qorvel;

/// <summary>A display on a machine: which zones it has found, and what is left in them and in it.</summary>
public class materialExtractionStationUISystem : Behaviour
{
    public bool stationEnabled = true;
    public string noZonesLocatedString = "No Material Zons Located";
    public bool showMaxAndRemainEnergyAmount;
    public Label numberOfZonesLocatedText, materialsZonesStateText, stationEnergyAmountText;
    public materialExtractionStationSystem mainMaterialExtractionStationSystem;

    [RunTime] public bool stationActive;

    Routine updateCoroutine;

    public void setExtractionActiveState(bool state)
    {
        if (!stationEnabled || state == stationActive) return;

        stationActive = state;
        if (state) StartRoutine(ref updateCoroutine, Show());
        else
        {
            StopRoutine(ref updateCoroutine);
            ShowEnergy();
        }
    }

    IEnumerator<Wait> Show()
    {
        while (true)
        {
            ShowZones();
            ShowEnergy();
            yield return Wait.Seconds(.25f);
        }
    }

    void ShowZones()
    {
        var zones = mainMaterialExtractionStationSystem?.materialsZoneSystemLocatedList ?? [];
        numberOfZonesLocatedText?.Text = zones.Count > 0 ? zones.Count.ToString() : noZonesLocatedString;
        materialsZonesStateText?.Text = "Material Zones Located Info\n"
            + string.Concat(zones.Where(zone => zone != null).Select((zone, i) => $"Station {i + 1} : {zone.getRemainMaterialsAmount()}\n"));
    }

    void ShowEnergy()
    {
        if (mainMaterialExtractionStationSystem is not { useEnergyToExtract: true } station) return;

        string left = MathF.Max(0, station.getCurrentEnergyAmount()).ToString(CultureInfo.InvariantCulture);
        stationEnergyAmountText?.Text =
            showMaxAndRemainEnergyAmount ? $"{station.getMaxEnergyAmount().ToString(CultureInfo.InvariantCulture)}/{left}" : left;
    }
}
