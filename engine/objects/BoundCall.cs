namespace Engine;

/// <summary>One operation of one object, bound by a designer.</summary>
public abstract class BoundCall
{
    private protected BoundCall(Delegate call)
    {
        // code that belongs to no object could not be turned to a copy of it
        if (call.Target is not (EngineObject or null))
            throw new ArgumentException($"Bind an operation of a component, or use AddListener for code ({call.Method.Name})");

        Target = call.Target;
    }

    internal object Target { get; }
    internal bool TargetIsGone => Target is EngineObject { IsDestroyed: true };

    internal abstract void Run<TA, TB>(TA a, TB b);
    internal abstract BoundCall CopyWith(Cloner cloner);
}

sealed class PlainCall(Action call) : BoundCall(call)
{
    internal override void Run<TA, TB>(TA a, TB b) => call();
    internal override BoundCall CopyWith(Cloner cloner) => new PlainCall(cloner.Turn(call));
}

sealed class FixedCall<T>(Action<T> call, T argument) : BoundCall(call)
{
    internal override void Run<TA, TB>(TA a, TB b) => call(argument);
    internal override BoundCall CopyWith(Cloner cloner) => new FixedCall<T>(cloner.Turn(call), (T)cloner.Value(argument));
}

sealed class PassingCall<T>(Action<T> call) : BoundCall(call)
{
    internal override void Run<TA, TB>(TA a, TB b)
    {
        if (a is T value) call(value);
        else call(default);
    }

    internal override BoundCall CopyWith(Cloner cloner) => new PassingCall<T>(cloner.Turn(call));
}

sealed class PassingCall<TFirst, TSecond>(Action<TFirst, TSecond> call) : BoundCall(call)
{
    internal override void Run<TA, TB>(TA a, TB b) => call(a is TFirst first ? first : default, b is TSecond second ? second : default);
    internal override BoundCall CopyWith(Cloner cloner) => new PassingCall<TFirst, TSecond>(cloner.Turn(call));
}
