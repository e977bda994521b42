/*
 * Finds out which steps a behaviour's type overrides, and keeps and calls the behaviours that take
 * part in a step. StepLookup turns the overrides into flags, cached by type. A StepList writes
 * each member's index into the behaviour's own Places, so that Leave needs no search. Leaving only
 * empties the slot; the next Run closes the gaps before it calls anybody.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which of the optional steps a type overrides, looked up once per type.</summary>
[Flags]
enum Steps
{
    None = 0,
    PhysicsStep = 1,
    Frame = 2,
    AfterFrame = 4,
    Contacts = 8,
    ContactStay = 16,
    Triggers = 32,
    TriggerStay = 64,
    PointerOver = 128,
    PointerPress = 256,
    PointerClick = 512,
    PointerDrag = 1024,
    PointerScroll = 2048,
}

static class StepLookup
{
    static readonly ConcurrentDictionary<Type, Steps> known = new();

    /// <summary>
    /// A stay step brings the general flag along: a type with OnContactStay alone gets 16 | 8 = 24.
    /// </summary>
    public static Steps Of(Behaviour behaviour) => known.GetOrAdd(behaviour.GetType(), static type =>
        (Has(type, "OnPhysicsStep") ? Steps.PhysicsStep : 0) |
        (Has(type, "OnFrame") ? Steps.Frame : 0) |
        (Has(type, "OnAfterFrame") ? Steps.AfterFrame : 0) |
        (Has(type, "OnContactEnter") || Has(type, "OnContactExit") ? Steps.Contacts : 0) |
        (Has(type, "OnContactStay") ? Steps.ContactStay | Steps.Contacts : 0) |
        (Has(type, "OnTriggerEnter") || Has(type, "OnTriggerExit") ? Steps.Triggers : 0) |
        (Has(type, "OnTriggerStay") ? Steps.TriggerStay | Steps.Triggers : 0) |
        (Has(type, "OnPointerEnter") || Has(type, "OnPointerExit") ? Steps.PointerOver : 0) |
        (Has(type, "OnPointerDown") || Has(type, "OnPointerUp") ? Steps.PointerPress : 0) |
        (Has(type, "OnPointerClick") ? Steps.PointerClick : 0) |
        (Has(type, "OnDrag") || Has(type, "OnDragStart") || Has(type, "OnDragEnd") ? Steps.PointerDrag : 0) |
        (Has(type, "OnPointerScroll") ? Steps.PointerScroll : 0));

    /// <summary>
    /// Reflection gives the most derived version, so an override in a class between counts too. The
    /// step must exist on Behaviour under exactly this name, or there is no method to ask.
    /// </summary>
    public static bool Has(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public).DeclaringType != typeof(Behaviour);
}

/// <summary>Where a behaviour stands in the three lists of steps; -1 where it has no such step.</summary>
struct StepPlaces
{
    public int PhysicsStep, Frame, AfterFrame;

    /// <summary>
    /// A default value would hold 0, which is a real place in a list.
    /// </summary>
    public static readonly StepPlaces None = new() { PhysicsStep = -1, Frame = -1, AfterFrame = -1 };
}

/// <summary>The behaviours that take part in one kind of step, in the order in which they joined.</summary>
sealed class StepList(Func<StepPlaces, int> placeOf, StepList.SetPlace setPlace, Action<Behaviour> step)
{
    public delegate void SetPlace(ref StepPlaces places, int place);

    readonly List<Behaviour> members = [];
    bool holes, running;

    /// <summary>
    /// Goes to the end, beyond the count that a running Run has taken, so its first call comes with
    /// the next Run.
    /// </summary>
    public void Join(Behaviour behaviour)
    {
        setPlace(ref behaviour.Places, members.Count);
        members.Add(behaviour);
    }

    public void Leave(Behaviour behaviour)
    {
        int place = placeOf(behaviour.Places);
        if (place < 0) return;

        // Removing the entry would shift the others, making their stored places wrong and a
        // running loop miss one.
        members[place] = null;
        setPlace(ref behaviour.Places, -1);
        holes = true;
    }

    /// <summary>Calls everybody who was there at the beginning and still is.</summary>
    public void Run()
    {
        if (running) throw new InvalidOperationException("A frame can't run inside a step");

        Close();
        running = true;
        // Both loops share i: if member 3 throws, it is logged and the outer loop goes on with 4,
        // so a try is entered anew only after an exception.
        for (int i = 0, count = members.Count; i < count; i++)
        {
            try
            {
                for (; i < count; i++)
                    if (members[i] is { } member) step(member);
            }
            catch (Exception error)
            {
                Log.Exception(error, members[i]);
            }
        }
        running = false;
    }

    void Close()
    {
        if (!holes) return;

        int kept = 0;
        for (int i = 0; i < members.Count; i++)
        {
            if (members[i] is not { } member) continue;

            // With A, null, C, C moves to place 1 and the last slot is cut off; the order stays.
            setPlace(ref member.Places, kept);
            members[kept++] = member;
        }
        members.RemoveRange(kept, members.Count - kept);
        holes = false;
    }
}
