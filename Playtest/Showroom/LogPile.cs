namespace Quandrel.Playtest;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Hands logs to a porter who stands in its trigger, one after another. It never runs out.</summary>
public sealed class LogPile : Component, ITriggerStay
{
    private const float Interval = .18f;

    private float nextAt;

    public void OnTriggerStay(Collider other)
    {
        if (Clock.Time < nextAt || other.Get<Porter>() is not { IsFull: false } porter) return;
        nextAt = Clock.Time + Interval;
        var log = new SceneObject("Log", position: Transform.Position) { Nature.Log.Drawn() };
        Object.Scene!.Add(log);
        porter.Take(log);
    }
}
