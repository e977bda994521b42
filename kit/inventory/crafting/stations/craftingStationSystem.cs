/*
 * Links machines from the output socket of one to the input socket of another and tells both ends
 * when a link comes or goes. Connect cuts the old output, assigns the new machine, and then calls
 * the checkState methods, which subclasses override to react. The link itself is stored in the
 * output socket and read through Fed, while craftingStationSystemConnectedList is kept on both
 * sides so that Disconnect can find the machines that feed this one. Energy stations use these
 * calls to push their values into the fed machine, and simple devices to switch on and off.
 */
namespace Qorvel;

/// <summary>A machine that somebody has built, and that others can be linked to.</summary>
public class craftingStationSystem : Behaviour
{
    public string stationName = "";
    public bool inputSockedEnabled = true, outputSocketEnabled = true;
    public craftingSocket inputSocket, outputSocket;
    /// <summary>It begins with what its sockets are linked to.</summary>
    public bool chechSocketsOnStart;
    /// <summary>One of the two has to name the other.</summary>
    public List<string> stationToConnectNameList = [];
    public bool removeRemainEnergyOnRemoveEnergyStation;
    public bool useInfiniteEnergy;

    public bool useEventOnInputConnected, useEventOnInputRemoved, useEventOnOutputConnected, useEventOnOutputRemoved;
    public EventList eventOnInputConnected = new(), eventOnInputRemoved = new(), eventOnOutputConnected = new(), eventOnOutputRemoved = new();

    [RunTime] public energyStationSystem currentEnergyStationSystem;
    /// <summary>
    /// Holds neighbours in either direction, each once. A neighbour may feed this machine, be fed
    /// by it, or both.
    /// </summary>
    [RunTime] public List<craftingStationSystem> craftingStationSystemConnectedList = [];

    public bool energyStationAssigned => currentEnergyStationSystem != null;

    /// <summary>What the cable at its output leads to.</summary>
    protected internal craftingStationSystem Fed => outputSocket?.currentCraftingStationSystemAssigned is { IsDestroyed: false } station ? station : null;

    protected override void OnStart()
    {
        if (!chechSocketsOnStart) return;

        // Sent through the setters, so that sockets assigned beforehand raise the same events and
        // calls as ones set later.
        if (inputSocket != null) setInputSocket(inputSocket);
        if (outputSocket != null) setOutputSocket(outputSocket);
    }

    protected override void OnDestroy() => Disconnect();

    public virtual void setInputSocket(craftingSocket newSocket)
    {
        if (!inputSockedEnabled) return;

        inputSocket = newSocket;
        if (useEventOnInputConnected) eventOnInputConnected.Call();
        checkStateOnSetInput();
    }

    public virtual void removeInputSocket()
    {
        if (!inputSockedEnabled) return;

        // Called while inputSocket is still set, so an override can look at what is being removed.
        checkStateOnRemoveInput();
        inputSocket = null;
        if (useEventOnInputRemoved) eventOnInputRemoved.Call();
    }

    public virtual void setOutputSocket(craftingSocket newSocket)
    {
        if (!outputSocketEnabled) return;

        outputSocket = newSocket;
        if (useEventOnOutputConnected) eventOnOutputConnected.Call();
        // Must follow the assignment, because overrides read Fed, which goes through outputSocket.
        checkStateOnSetOuput();
    }

    public virtual void removeOutputSocket()
    {
        if (!outputSocketEnabled) return;

        // Must come before the socket is cleared: the energy station finds the machine it has to
        // release through Fed.
        checkStateOnRemoveOuput();
        outputSocket = null;
        if (useEventOnOutputRemoved) eventOnOutputRemoved.Call();
    }

    public virtual void sendEnergyValue(float newAmount) { }
    public virtual void setInfiniteEnergyState(bool state) => useInfiniteEnergy = state;

    // called as a line to the machine, or from it, comes and goes
    public virtual void checkStateOnSetInput() { }
    public virtual void checkStateOnSetOuput() { }
    public virtual void checkStateOnRemoveInput() { }
    public virtual void checkStateOnRemoveOuput() { }

    public virtual void setCurrentEnergyStationSystem(energyStationSystem newEnergyStationSystem)
    {
        // Stored before the call, so that an override of checkEnergyStationOnStateChange already
        // sees the new station, or null when it has been taken away.
        currentEnergyStationSystem = newEnergyStationSystem;
        checkEnergyStationOnStateChange();
    }

    public virtual void checkEnergyStationOnStateChange() { }
    /// <summary>It goes back into somebody's bag.</summary>
    public virtual void checkStateOnTakeObjectBack() => Disconnect();

    public string getStationName() => stationName;

    /// <summary>Leads this one's output into the other's input. An output has one line, which only those see who build.</summary>
    public bool Connect(craftingStationSystem other)
    {
        // Refuses itself, a missing socket at either end, and a pair in which neither lists the
        // other's stationName. One listing is enough.
        if (other == null || other == this || outputSocket == null || other.inputSocket == null
            || !stationToConnectNameList.Contains(other.stationName) && !other.stationToConnectNameList.Contains(stationName)) return false;

        // The old machine is released first, while Fed still leads to it; assigning over it would
        // leave it believing that it is fed.
        CutOutput();
        // Assigned before the calls below, since the energy station's override needs Fed to know
        // whom to supply.
        outputSocket.assignCraftingStationSystem(other);
        outputSocket.setLineRendererTargetPosition(other.inputSocket.Transform);
        checkStateOnSetOuput();
        other.checkStateOnSetInput();
        Know(this, other);
        Know(other, this);
        return true;
    }

    /// <summary>Takes away all lines to it and from it.</summary>
    public void Disconnect()
    {
        // Works on a copy, because CutOutput takes entries out of this list. Neighbours that this
        // machine merely feeds are passed over here and handled by its own CutOutput.
        foreach (var other in craftingStationSystemConnectedList.ToArray())
            if (other != null && other.Fed == this) other.CutOutput();
        CutOutput();
        craftingStationSystemConnectedList.Clear();
    }

    void CutOutput()
    {
        if (Fed is { } other)
        {
            // The order matters: this end reacts while Fed still works, then the socket lets go,
            // and then the other end hears of it.
            checkStateOnRemoveOuput();
            outputSocket.removeCraftingStationSystem();
            other.checkStateOnRemoveInput();
            // If A feeds B and B feeds A, cutting A's output leaves the line from B, so both must
            // go on knowing each other.
            if (other.Fed == this) return;

            craftingStationSystemConnectedList.Remove(other);
            other.craftingStationSystemConnectedList.Remove(this);
        }
        else if (outputSocket != null) outputSocket.removeCraftingStationSystem();
    }

    static void Know(craftingStationSystem one, craftingStationSystem other)
    {
        // Two machines linked both ways would otherwise be entered twice, and one Remove would
        // leave an entry behind.
        if (!one.craftingStationSystemConnectedList.Contains(other)) one.craftingStationSystemConnectedList.Add(other);
    }
}

/// <summary>Feeds the machine at its output.</summary>
public class energyStationSystem : craftingStationSystem
{
    public string energyName = "";
    public float maxEnergyAmount, currentEnergyAmount;

    public override void checkStateOnSetOuput()
    {
        if (Fed is not { } station) return;

        // The amount and the infinite state go ahead of the station itself, because
        // setCurrentEnergyStationSystem triggers the fed machine's check, which should find both
        // in place.
        station.sendEnergyValue(currentEnergyAmount);
        station.setInfiniteEnergyState(useInfiniteEnergy);
        station.setCurrentEnergyStationSystem(this);
    }

    public override void checkStateOnRemoveOuput()
    {
        // another one may feed it by now
        if (Fed is not { } station || station.currentEnergyStationSystem != this) return;

        // Infinite energy is withdrawn before the station, so the check that follows no longer
        // sees it.
        station.setInfiniteEnergyState(false);
        station.setCurrentEnergyStationSystem(null);
    }

    public float getCurrentEnergyAmount() => currentEnergyAmount;
    public string getEnergyName() => energyName;
}

/// <summary>A lamp, a door: on while something is linked to it.</summary>
public class simpleDeviceStationSystem : craftingStationSystem
{
    public bool stationEnabled = true;
    public EventList eventOnConnectInput = new(), eventOnDisconnectInput = new();

    [RunTime] public bool stationActive;

    public override void checkStateOnSetInput() => Switch(true);
    public override void checkStateOnRemoveInput() => Switch(false);

    void Switch(bool state)
    {
        // Acts on a change only: a second line to a lamp that is already on raises no second
        // event. A disabled device keeps the state it has.
        if (!stationEnabled || state == stationActive) return;

        stationActive = state;
        (state ? eventOnConnectInput : eventOnDisconnectInput).Call();
    }
}
