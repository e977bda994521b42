using System.Collections;

namespace Engine;

/// <summary>Operations that a designer bound to something that happens, and listeners that code added.</summary>
/// <remarks>Bound calls are data: they are copied with their object and then point into the copy. In an initialiser:
/// <code>eventOnOpened = { lamp.turnOn, { door.setState, true } }</code></remarks>
public abstract class EventListBase : IEnumerable
{
    internal List<BoundCall> Bound = [];

    /// <summary>Counts what a designer bound, not what code listens to.</summary>
    public bool HasBoundCalls => Bound.Count > 0;

    public void Add(Action call) => Bound.Add(new PlainCall(call));

    /// <summary>Calls with an argument of its own, whatever the event passes.</summary>
    public void Add<TFixed>(Action<TFixed> call, TFixed argument) => Bound.Add(new FixedCall<TFixed>(call, argument));

    public void Add(BoundCall call) => Bound.Add(call);

    IEnumerator IEnumerable.GetEnumerator() => Bound.GetEnumerator();

    internal EventListBase CopyWith(Cloner cloner)
    {
        var copy = (EventListBase)Activator.CreateInstance(GetType());
        copy.Bound = Bound.ConvertAll(call => call.CopyWith(cloner));
        return copy;
    }

    private protected void CallBound<TA, TB>(TA a, TB b)
    {
        for (int i = 0; i < Bound.Count; i++)
        {
            var call = Bound[i];
            if (call.TargetIsGone) continue;

            try
            {
                call.Run(a, b);
            }
            catch (Exception error)
            {
                Log.Exception(error, call.Target as EngineObject);
            }
        }
    }
}

/// <summary>An event that passes nothing.</summary>
public sealed class EventList : EventListBase
{
    Action listeners;

    public void AddListener(Action listener) => listeners += listener;
    public void RemoveListener(Action listener) => listeners -= listener;
    public void RemoveListeners() => listeners = null;

    public void Call()
    {
        CallBound<None, None>(default, default);
        listeners?.Invoke();
    }
}

/// <summary>An event that passes a value.</summary>
public sealed class EventList<T> : EventListBase
{
    Action<T> listeners;

    /// <summary>Receives what the event passes.</summary>
    public void Add(Action<T> call) => Bound.Add(new PassingCall<T>(call));

    public void AddListener(Action<T> listener) => listeners += listener;
    public void RemoveListener(Action<T> listener) => listeners -= listener;
    public void RemoveListeners() => listeners = null;

    public void Call(T value)
    {
        CallBound<T, None>(value, default);
        listeners?.Invoke(value);
    }
}

/// <summary>An event that passes two values.</summary>
public sealed class EventList<TA, TB> : EventListBase
{
    Action<TA, TB> listeners;

    public void Add(Action<TA, TB> call) => Bound.Add(new PassingCall<TA, TB>(call));

    public void AddListener(Action<TA, TB> listener) => listeners += listener;
    public void RemoveListener(Action<TA, TB> listener) => listeners -= listener;
    public void RemoveListeners() => listeners = null;

    public void Call(TA a, TB b)
    {
        CallBound(a, b);
        listeners?.Invoke(a, b);
    }
}

readonly struct None;
