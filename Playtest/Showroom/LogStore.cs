/*
 * Pulls one log at a time from a porter in the trigger and stacks it in a triangular pile, four
 * logs in the lowest row. The number of logs in the pile decides the next place, while Count goes
 * on over all piles.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Takes the logs of a porter who stands in its trigger, piles them up and counts them. A full pile is sent away.</summary>
public sealed class LogStore : Component, ITriggerStay
{
    private const int LowestRow = 4;
    private const float Interval = .12f, Wide = .305f, High = .262f, Floor = .15f, HopSeconds = .3f;

    private readonly List<SceneObject> pile = [];
    private float nextAt;

    public required Label Score { get; init; }

    public int Count { get; private set; }

    public void OnTriggerStay(Collider other)
    {
        // The clock is asked first, because Give already takes the log out of the porter's stack.
        if (Clock.Time < nextAt || other.Get<Porter>()?.Give() is not { } log) return;
        nextAt = Clock.Time + Interval;
        // Ten logs fill the pile, 4 * 5 / 2; it leaves when the eleventh comes, which then starts
        // a new one.
        if (pile.Count == LowestRow * (LowestRow + 1) / 2) SendAway();
        log.SetParent(Object);
        log.Transform.TweenLocalJump(PlaceOf(pile.Count), .8f, HopSeconds);
        log.Transform.TweenLocalRotate(Vector3.Zero, HopSeconds);
        pile.Add(log);
        Score.SetNumber(++Count);
        // Logs come faster than a punch lasts, so the running one is ended first.
        Score.Transform.KillTweens(complete: true);
        Score.Transform.TweenPunchScale(new(.25f), .25f, 1, 1);
    }

    /// <summary>Four below, one on top.</summary>
    private static Vector3 PlaceOf(int number)
    {
        // Takes whole rows off the number until it fits in one. Number 5 becomes 1 in row 1, at
        // height .412 and z 0. The number must be below ten, which the check in OnTriggerStay
        // ensures.
        int row = 0;
        for (int length = LowestRow; number >= length; length--, row++) number -= length;
        return new(0, Floor + row * High, (number - (LowestRow - 1 - row) / 2f) * Wide);
    }

    private void SendAway()
    {
        foreach (var log in pile) log.Transform.TweenScale(0, HopSeconds).OnComplete(log.Destroy);
        pile.Clear();
    }
}
