/// <summary>One of the rooms on the list.</summary>
public class PopupFindRoomRow : Behaviour
{
    public Label txtRoomId, txtMapName, txtPlayerCount, txtTime;

    /// <summary>Seconds since the room was opened.</summary>
    [RunTime] public float time;

    Routine clock;

    protected override void OnEnable()
    {
        time = Chance.Range(15, 240);
        StartRoutine(ref clock, RunClock());
    }

    public void UpdateDisplay(RoomData room)
    {
        txtRoomId.Text = "Room #" + room.id;
        txtMapName.Text = DataManager.Instance.dicMap.GetValueOrDefault(room.mapId)?.mapName ?? "";
        txtPlayerCount.Text = $"{room.playerCount}/{PopupFindRoom.MAX_PLAYER_COUNT}";
    }

    public void UpdateTime()
    {
        time++;
        txtTime.Text = TimeSpan.FromSeconds(time).ToString(@"mm\:ss");
    }

    IEnumerator<Wait> RunClock()
    {
        while (true)
        {
            UpdateTime();
            yield return Wait.Seconds(1);
        }
    }
}
