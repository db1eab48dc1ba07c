namespace Quandrel.Shared.Content;

/// <summary>What takes up a square of a raft.</summary>
public enum Aboard
{
    Nothing,
    Sailor,
    Captain,
    Cargo,
}

/// <summary>A square of a raft and what is on it. The lower its row, the nearer it is to us.</summary>
public readonly record struct RaftSquare(int Column, int Row, Aboard Aboard);

/// <summary>
/// Who should sit where on a raft, so that one sees their faces: the captain before all others and near the middle, with nothing before him, and the
/// others not one behind the other while there is another seat, least of all behind him.
/// </summary>
public static class SeatingPlan
{
    /// <summary>What it costs the captain to sit a row further away, and behind somebody or something.</summary>
    private const float RowBack = 2, Hidden = 6;

    /// <summary>What it costs a sailor to sit behind the captain, before or behind another one, or a gun, and a row further away.</summary>
    private const float BehindCaptain = 6, InLine = 3, AtCargo = 2, SailorsRowBack = .3f;

    /// <summary>For less than that nobody gets up.</summary>
    private const float WorthIt = .9f;

    /// <summary>How far aside a seat in every other row lies: between two seats before it, or less where there is no room.</summary>
    private const float BetweenSeats = .45f, Squeezed = .2f;

    /// <summary>To which side somebody makes room: -1 is left, away from the captain.</summary>
    /// <param name="column">Counted from the captain's.</param>
    public static int SideOf(int column) => column < 0 ? -1 : 1;

    /// <summary>How far to that side he sits, so that one sees him between those before him.</summary>
    /// <param name="row">Counted from the captain's.</param>
    /// <param name="beside">What is on the square on that side; none: the water.</param>
    public static float FindRoomAside(int row, Aboard? beside) =>
        row % 2 == 0 ? 0 : beside is null or Aboard.Cargo ? Squeezed : BetweenSeats;

    /// <summary>Who changes his seat next, and where to; whoever sits there comes to his. None: all sit well.</summary>
    public static (int From, int To)? FindChange(IReadOnlyList<RaftSquare> raft)
    {
        float middle = 0;
        foreach (var square in raft) middle += square.Column / (float)raft.Count;
        var (change, most) = (((int, int)?)null, WorthIt);
        for (int from = 0; from < raft.Count; from++)
            if (raft[from].Aboard == Aboard.Captain) Consider(from, CaptainsCost, isFirst: true);
        for (int from = 0; from < raft.Count && change is null; from++)
            if (raft[from].Aboard == Aboard.Sailor) Consider(from, SailorsCost, isFirst: false);
        return change;

        void Consider(int from, Func<int, int, float> cost, bool isFirst)
        {
            float now = cost(from, from);
            for (int to = 0; to < raft.Count; to++)
            {
                bool isFree = raft[to].Aboard == Aboard.Nothing || (isFirst && raft[to].Aboard == Aboard.Sailor);
                if (isFree && now - cost(to, from) is var gain && gain > most) (change, most) = ((from, to), gain);
            }
        }

        float CaptainsCost(int seat, int from)
        {
            var (column, row, _) = raft[seat];
            float cost = row * RowBack + MathF.Abs(column - middle);
            for (int i = 0; i < raft.Count; i++)
                if (i != from && raft[i].Column == column && raft[i].Row < row && raft[i].Aboard != Aboard.Nothing) cost += Hidden;
            return cost;
        }

        float SailorsCost(int seat, int from)
        {
            var (column, row, _) = raft[seat];
            float cost = row * SailorsRowBack;
            for (int i = 0; i < raft.Count; i++)
                if (i != from && raft[i].Column == column && raft[i].Row != row)
                    cost += raft[i].Aboard switch
                    {
                        Aboard.Captain => BehindCaptain, Aboard.Sailor => InLine, Aboard.Cargo => AtCargo, _ => 0,
                    } / Math.Abs(raft[i].Row - row);
            return cost;
        }
    }
}
