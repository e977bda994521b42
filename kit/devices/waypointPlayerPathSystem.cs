/*
 * Runs a course through a list of points. resetPath clears the progress, sets the clock, marks the
 * points and raises pathActive, without which OnFrame and pointReached do nothing. Each frame
 * counts the time down and redraws the line; pointReached checks the order and completes the run
 * at the last point. stopPath ends it as a failure, whether called from outside, by the clock, by
 * a wrong point or by OnDisable. Both endings go through End before their events are called.
 * setCurrentUser has to come before resetPath, which reads the user for sounds and clock.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A run past points that somebody has to reach, in any order or one after the other, perhaps against the clock.</summary>
public class waypointPlayerPathSystem : Behaviour
{
    /// <summary>Seconds at the beginning of each second in which the clock ticks.</summary>
    const float Tick = .1f;

    public List<wayPointInfo> wayPoints = [];
    public bool inOrder;
    /// <summary>In order, and only the next one is shown.</summary>
    public bool showOneByOne;
    public bool useTimer;
    /// <summary>Seconds that the clock loses in one.</summary>
    public float timerSpeed;
    public float minutesToComplete, secondsToComplete;
    /// <summary>Seconds won at each point but the last.</summary>
    public float extraTimePerPoint;
    /// <summary>Seconds left from which on the clock ticks.</summary>
    public float secondSoundTimerLowerThan;
    /// <summary>Otherwise that on the screen of whoever runs.</summary>
    public Label screenTimerText;

    /// <summary>Draws the way through the points that are left, where they have an order.</summary>
    public bool useLineRenderer;
    public Color lineRendererColor = new(1, .92f, .016f);
    public float lineRendererWidth;

    public Sound pathCompleteAudioSound, pathUncompleteAudioSound, secondTimerSound, pointReachedSound;
    public AudioElement pathCompleteAudioElement = new(), pathUncompleteAudioElement = new(), secondTimerAudioElement = new(), pointReachedAudioElement = new();
    public EventList eventOnPathComplete = new(), eventOnPathIncomplete = new();

    [RunTime] public bool pathActive;
    /// <summary>
    /// With an order it is also the index of the next point: after points 0 and 1 it is 2.
    /// </summary>
    [RunTime] public int pointsReached;
    [RunTime] public float totalSecondsTimer;
    [RunTime] public SceneObject currentUser;

    public class wayPointInfo
    {
        public string Name = "";
        public Transform point;

        [RunTime] public bool reached;
    }

    LineRenderer lineRenderer;
    Label clock;
    float lastTick;
    int shownSeconds;

    bool HasOrder => inOrder || showOneByOne;

    protected override void OnStart()
    {
        foreach (var (element, sound) in new[]
        {
            (pathCompleteAudioElement, pathCompleteAudioSound), (pathUncompleteAudioElement, pathUncompleteAudioSound),
            (secondTimerAudioElement, secondTimerSound), (pointReachedAudioElement, pointReachedSound)
        })
            if (sound != null) element.clip = sound;
        if (!useLineRenderer || !inOrder || showOneByOne) return;

        lineRenderer = new()
        {
            StartWidth = lineRendererWidth, EndWidth = lineRendererWidth, StartColor = lineRendererColor, EndColor = lineRendererColor, Enabled = false
        };
        SceneObject.Add(lineRenderer);
    }

    protected override void OnFrame()
    {
        if (!pathActive) return;

        if (useTimer) CountDown();
        if (lineRenderer != null) DrawWay();
    }

    protected override void OnDisable()
    {
        if (pathActive) stopPath();
    }

    public void setCurrentUser(SceneObject user) => currentUser = user;

    /// <summary>Begins, or begins anew.</summary>
    public void resetPath()
    {
        if (currentUser?.Get<playerStatesManager>()?.getAudioSourceElement("Timer Audio Source") is { } source)
            foreach (var sound in new[] { pathCompleteAudioElement, pathUncompleteAudioElement, secondTimerAudioElement, pointReachedAudioElement })
                sound.audioSource = source;
        pointsReached = 0;
        foreach (var way in wayPoints) way.reached = false;
        if (useTimer)
        {
            totalSecondsTimer = secondsToComplete + minutesToComplete * 60;
            // The label of the run before is hidden first, since another one may be chosen for a
            // new user.
            ShowClock(false);
            clock = screenTimerText ?? currentUser?.Get<playerComponentsManager>()?.gameInfoHudManager?.getHudElement("Timer", "Timer Text")?.Get<Label>();
            // No time shown is below 0, so -1 makes the first CountDown write the text in any
            // case.
            shownSeconds = -1;
            ShowClock(true);
        }
        // Marks left from a run that is begun anew go first, or showOneByOne would show more than
        // the next point.
        HideMarks();
        pathActive = true;
        if (showOneByOne) Mark(0);
        else
            for (int i = 0; i < wayPoints.Count; i++) Mark(i);
        if (lineRenderer != null) lineRenderer.Enabled = true;
    }

    public void pointReached(Transform point)
    {
        if (!pathActive || wayPoints.FindIndex(way => way.point == point) is not (>= 0 and var index)) return;
        // With pointsReached at 2, point 3 ends the run as a failure, while point 1 is ignored
        // because it has been reached.
        if (HasOrder && index != pointsReached)
        {
            // who still stands at the last one has done nothing wrong
            if (!wayPoints[index].reached) stopPath();
            return;
        }
        if (wayPoints[index].reached) return;

        wayPoints[index].reached = true;
        point.Get<mapObjectInformation>()?.removeMapObject();
        pointsReached++;
        // pointsReached has just grown, so it is the index of the point to mark next, and the last
        // point wins no time.
        if (pointsReached < wayPoints.Count)
        {
            if (showOneByOne) Mark(pointsReached);
            if (useTimer) totalSecondsTimer += extraTimePerPoint;
        }
        AudioPlayer.PlayOneShot(pointReachedAudioElement, SceneObject);
        if (pointsReached < wayPoints.Count) return;

        // End comes before the event, so that a listener can call resetPath without its new run
        // being switched off again.
        End();
        eventOnPathComplete.Call();
        AudioPlayer.PlayOneShot(pathCompleteAudioElement, SceneObject);
    }

    public void stopPath()
    {
        End();
        AudioPlayer.PlayOneShot(pathUncompleteAudioElement, SceneObject);
        eventOnPathIncomplete.Call();
    }

    void End()
    {
        pathActive = false;
        ShowClock(false);
        HideMarks();
        if (lineRenderer != null) lineRenderer.Enabled = false;
    }

    void CountDown()
    {
        totalSecondsTimer -= Time.FrameTime * timerSpeed;
        // Whole seconds are cut, not rounded: 75.9 left shows 01:15, and below zero it stays at
        // 00:00.
        int seconds = (int)MathF.Max(totalSecondsTimer, 0);
        if (seconds != shownSeconds && clock != null) clock.Text = $"{seconds / 60:00}:{seconds % 60:00}";
        shownSeconds = seconds;
        // Ticks while the time left is less than a tenth above a whole second: with a limit of 10,
        // 10.05 does and 11.05 doesn't. Several frames can fall into that tenth, so at a
        // timerSpeed of 1 lastTick keeps them to one sound.
        if (totalSecondsTimer - 1 <= secondSoundTimerLowerThan && totalSecondsTimer % 1 < Tick && Time.Now > lastTick + Tick * 2)
        {
            lastTick = Time.Now;
            AudioPlayer.PlayOneShot(secondTimerAudioElement, SceneObject);
        }
        if (totalSecondsTimer <= 0) stopPath();
    }

    void DrawWay()
    {
        // The array has to match the points left, because it gets one place for each unreached
        // one: 5 points with 2 reached need 3.
        int count = wayPoints.Count - pointsReached, at = 0;
        if (lineRenderer.Points.Length != count) lineRenderer.Points = new Vector3[count];
        foreach (var way in wayPoints)
            if (!way.reached) lineRenderer.Points[at++] = way.point.Position;
    }

    void ShowClock(bool state)
    {
        clock?.SceneObject?.Active = state;
    }

    void Mark(int index) => wayPoints[index].point.Get<mapObjectInformation>()?.createMapIconInfo();

    /// <summary>
    /// Needs a point in each entry of wayPoints, for it reads way.point without a check.
    /// </summary>
    void HideMarks()
    {
        Qorvel_Utils.Manager<screenObjectivesSystem>()?.removeGameObjectListFromList([.. wayPoints.Select(way => way.point.SceneObject)]);
        foreach (var way in wayPoints) way.point.Get<mapObjectInformation>()?.removeMapObject();
    }
}
