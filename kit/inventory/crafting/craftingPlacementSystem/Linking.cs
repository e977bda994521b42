namespace Qorvel;

/// <summary>Leads lines from one machine to another.</summary>
public partial class craftingPlacementSystem
{
    /// <summary>Metres before his eyes at which he holds the end of a line.</summary>
    const float Ahead = 4;

    [RunTime] public craftingStationSystem firstStationToConnectSelected;

    public EventList eventOnStationsConnected = new(), eventOnStationsNotConnected = new();
    /// <summary>The line is in his hand; and he has looked at nothing that it could lead from or to.</summary>
    public EventList eventOnLineTaken = new(), eventOnNoStationAhead = new();

    public bool connectingStationsActive => firstStationToConnectSelected != null;

    /// <summary>From one machine to another. What has energy gives it, at whichever end he begins.</summary>
    public void inputCheckConnectStationInput()
    {
        if (!placementActive) return;
        if (StationAhead() is not { } station)
        {
            eventOnNoStationAhead.Call();
            return;
        }

        if (!connectingStationsActive)
        {
            if (station.outputSocket == null) return;

            firstStationToConnectSelected = station;
            station.outputSocket.enableOrDisableLineRenderer(true);
            eventOnLineTaken.Call();
            return;
        }
        var (gives, takes) = (firstStationToConnectSelected, station);
        EndLine();
        if (takes is energyStationSystem && gives is not energyStationSystem) (gives, takes) = (takes, gives);
        bool result = gives.Connect(takes);
        Log.If(showDebugPrint, $"connectResult value is {result}");
        if (result) gives.outputSocket.enableLineRendererIfSocketAssigned();
        (result ? eventOnStationsConnected : eventOnStationsNotConnected).Call();
    }

    /// <summary>Lets go of the line in his hand, or cuts those of a machine.</summary>
    public void inputCheckRemoveStationInput()
    {
        if (!placementActive) return;

        if (connectingStationsActive) EndLine();
        else StationAhead()?.Disconnect();
    }

    craftingStationSystem StationAhead() => PlacedAhead(layerToPlaceObjects)?.getObject().Get<craftingStationSystem>();

    void LeadLine()
    {
        if (connectingStationsActive && Eyes is { } eyes)
            firstStationToConnectSelected.outputSocket.setLineRendererTargetPosition(eyes.Position + eyes.Forward * Ahead);
    }

    void EndLine()
    {
        var socket = firstStationToConnectSelected?.outputSocket;
        firstStationToConnectSelected = null;
        socket?.enableOrDisableLineRenderer(socket.socketAssigned);
        socket?.updateLinerenderPositions();
    }

    /// <summary>Lines are seen only by whoever works on them.</summary>
    void ShowLines(bool state)
    {
        EndLine();
        foreach (var socket in Scenes.FindAll<craftingSocket>())
        {
            if (state) socket.enableLineRendererIfSocketAssigned();
            else socket.enableOrDisableLineRenderer(false);
        }
    }
}
