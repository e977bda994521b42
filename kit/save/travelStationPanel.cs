namespace Qorvel;

/// <summary>A row of the travel menu.</summary>
public class travelStationPanel : Behaviour
{
    public travelStationUISystem.travelStationPanelInfo mainTravelStationPanelInfo = new();
}
