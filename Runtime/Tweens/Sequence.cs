namespace Quandrel.Runtime;

/// <summary>Tweens, pauses and calls one after the other or side by side, played as one tween. Its ease is linear unless set.</summary>
public sealed class Sequence : Tween
{
    private readonly record struct Item(double Start, Tween? Tween, Action? Call);

    private readonly List<Item> items = [];     // by start; among equals in the order of adding
    private double seconds, lastStart, cursor = -1;

    internal Sequence() { }

    /// <summary>A tween whose turn it is has lost its object, and no other has anything left to move.</summary>
    internal override bool IsOrphaned
    {
        get
        {
            if (base.IsOrphaned) return true;
            bool lost = false;
            foreach (var (start, tween, _) in items)
            {
                if (tween is null || (tween.IsAtEnd && Rounds > 0)) continue;
                if (!tween.IsOrphaned) return false;
                lost |= start <= cursor;
            }

            return lost;
        }
    }

    /// <summary>Asked after every part, so it must not look at all of them.</summary>
    private bool IsStopped => HasEnded || base.IsOrphaned;

    /// <summary>Plays after everything added so far.</summary>
    public Sequence Append(Tween tween) => Insert(seconds, tween);

    /// <summary>Starts together with what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <summary>Starts at a time of its own, in seconds from the start.</summary>
    public Sequence Insert(double at, Tween tween)
    {
        tween.Measure();
        if (double.IsInfinity(tween.TotalSeconds)) throw new ArgumentException("An endless tween cannot be part of a sequence.", nameof(tween));
        if (tween.Owner is not null) throw new ArgumentException("The tween is part of a sequence already.", nameof(tween));
        tween.Owner = this;
        return Add(new(at, tween, null), tween.TotalSeconds);
    }

    /// <summary>A pause at the end of what was added so far.</summary>
    public Sequence Wait(float time)
    {
        lastStart = seconds;
        Extend(seconds + Math.Max(time, 0));
        return this;
    }

    /// <summary>A call at the end of what was added so far.</summary>
    public Sequence Call(Action action) => CallAt(seconds, action);

    public Sequence CallAt(double at, Action action) => Add(new(at, null, action), 0);

    private Sequence Add(Item item, double length)
    {
        int place = items.Count;
        while (place > 0 && items[place - 1].Start > item.Start) place--;
        items.Insert(place, item);
        lastStart = item.Start;
        Extend(item.Start + length);
        return this;
    }

    private void Extend(double to)
    {
        seconds = Math.Max(seconds, to);
        Duration = (float)seconds;
    }

    internal override SwingTween? FindSwing(SwingTween like)
    {
        foreach (var item in items)
            if (item.Tween?.FindSwing(like) is { } found) return found;
        return null;
    }

    private protected override void Begin() { }

    private protected override void EndParts()
    {
        for (int i = 0; i < items.Count; i++) items[i].Tween?.Kill();
    }

    private protected override void Reset()
    {
        PlayBack(-1, silent: true);
        Round = 0;
    }

    private protected override void Show(int round, double share, bool silent)
    {
        while (Round < round)
        {
            PlayTo(1, silent);
            Round++;
            if (!Returns) PlayBack(-1, silent: true);
        }

        while (Round > round)
        {
            PlayTo(0, silent);
            Round--;
            if (!Returns) PlayOn(seconds, silent: true);
        }

        PlayTo(share, silent);
    }

    /// <summary>Goes to a moment of the present loop.</summary>
    private void PlayTo(double share, bool silent)
    {
        if (Returns && (Round & 1) == 1) share = 1 - share;
        double to = share >= 1 ? seconds : Math.Clamp(IsEven ? share : Eased((float)share), 0, 1) * seconds;
        if (to >= cursor) PlayOn(to, silent);
        else PlayBack(to, silent);
    }

    private bool IsEven => Shape is null && Easing == Ease.Linear;

    private void PlayOn(double to, bool silent)
    {
        double from = cursor;
        cursor = to;
        for (int i = 0; i < items.Count && items[i].Start <= to + Tolerance; i++)
        {
            var (start, tween, call) = items[i];
            if (tween is { IsAtEnd: false }) tween.Seek(Math.Clamp(to - start, 0, tween.TotalSeconds), silent);
            else if (call is not null && !silent && start > from + Tolerance) call();
            if (IsStopped || cursor != to) return;      // a call may have stopped it, or sent it elsewhere
        }
    }

    private void PlayBack(double to, bool silent)
    {
        double from = cursor;
        cursor = to;
        for (int i = items.Count - 1; i >= 0; i--)
        {
            var (start, tween, call) = items[i];
            if (tween is not null && tween.Position > to - start) tween.Seek(to - start, silent);
            else if (call is not null && !silent && start >= to - Tolerance && start < from - Tolerance) call();
            if (IsStopped || cursor != to) return;
        }
    }
}
