namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Says what the numbers on the backs are for, when for the first time somebody joins who has an equal in the row.</summary>
internal sealed class Sums
{
    private const float Seconds = 3.5f;

    private float until;

    public required CharacterEngine Row { get; init; }

    public string Advise()
    {
        var known = World.Current.Get<Known>();
        if (!known.IsSaid && HasEquals()) (known.IsSaid, until) = (true, Clock.Time + Seconds);
        return Clock.Time < until && !Row.IsFinalRun && Row.Runners.Count > 0 ? "Equal numbers add up!" : "";
    }

    private bool HasEquals()
    {
        for (int i = 1; i < Row.Runners.Count; i++)
            for (int k = 0; k < i; k++)
                if (Row.Runners[i].GetPower() == Row.Runners[k].GetPower()) return true;
        return false;
    }

    /// <summary>Once is enough, however many runs follow.</summary>
    private sealed class Known
    {
        public bool IsSaid { get; set; }
    }
}
