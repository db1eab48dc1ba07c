namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Draws a good line over and over, best through a star and over those that burn, until the player has drawn one of his own; and then one from his
/// other figure, as soon as that one has something to fetch or to save, until it has walked, too: else nobody knows that both are his.
/// </summary>
public sealed class LineHint : Component
{
    private const int Longest = 7, StarWorth = 10, BurningWorth = 8;
    private const float CellSeconds = .36f;

    /// <summary>So long the imps of a new board come up.</summary>
    private const float AfterLoading = .6f;

    /// <summary>It begins beside the walker: on him it would hide his face.</summary>
    private const float FromHim = .6f;

    private static readonly Vector3 OutOfSight = new(0, -100, 0);

    /// <summary>
    /// The hand lies on whoever stands so far to the left or to the right of a cell, and so far before it. Not even a star is worth that.
    /// </summary>
    private const float Left = .5f, Right = 1.6f, Before = 2.4f;
    private const int HiddenCosts = 12;

    private readonly List<Cell> _line = [];
    private float _time, _from;
    private int _worth;
    private bool _isShown, _hasSearched;
    private Prop? _walked;

    public required GridManager Grid { get; init; }

    /// <summary>It shows that the player has another figure.</summary>
    public bool IsForAnother => _isShown && _walked != null;

    /// <summary>What a finger would have drawn by now.</summary>
    public required LineRenderer Line { get; init; }

    protected override void OnCreated()
    {
        Transform.Position = OutOfSight;
        Grid.BoardLoaded += _ =>
        {
            _line.Clear();
            Line.Clear();
            (_worth, _isShown, _hasSearched, _walked, _from) = (0, false, false, null, Clock.Time + AfterLoading);
        };
    }

    protected override void OnUpdate()
    {
        if (Grid.gameState == GridManager.State.play)
        {
            if (_isShown) Show(false);
            _line.Clear();
            (_worth, _hasSearched) = (0, false);
            var walker = Grid.characters.Find(static one => one.movePath.Count > 0 && one.team == Prop.Team.playerA);
            if (walker == null || ReferenceEquals(walker, _walked)) return;
            if (_walked != null) Object.Destroy();
            _walked = walker;
            return;
        }

        if (Grid.gameState != GridManager.State.playerATurn || Grid.p1Score >= Grid.winScore || Grid.p2Score >= Grid.winScore)
        {
            if (_isShown) Show(false);
            return;
        }

        if (!_hasSearched)
            foreach (var walker in Grid.characters)
                if (walker.team == Prop.Team.playerA && walker.cell != null && !walker.dead && !ReferenceEquals(walker, _walked))
                    Search([walker.cell]);
        _hasSearched = true;
        bool isShown = Grid.Line.Count == 0 && _line.Count > 1 && Clock.Time > _from;
        if (isShown != _isShown) Show(isShown);
        if (!isShown) return;
        _time = _time > (_line.Count + 2) * CellSeconds ? 0 : _time + Clock.Delta;
        float at = Math.Clamp(_time / CellSeconds - 1 + FromHim, FromHim, _line.Count - 1);
        int step = Math.Min((int)at, _line.Count - 2);
        Transform.Position = Vector3.Lerp(_line[step].Transform.Position, _line[step + 1].Transform.Position, at - step);
    }

    /// <summary>The whole of it, with frightened imps on it: one sees where the hand will go.</summary>
    private void Show(bool isShown)
    {
        (_isShown, _time) = (isShown, 0);
        if (isShown) Line.Show(_line);
        else
        {
            Line.Clear();
            Transform.Position = OutOfSight;
        }

        foreach (var cell in _line)
            if (!Grid.Line.Contains(cell)) Play(cell, isShown ? "Selected" : "Idle");
    }

    private static void Play(Cell cell, string clip)
    {
        if (cell.prop is Character { enraged: false, dying: false } imp && imp.team == Prop.Team.enemy) imp.anim.Play(clip);
    }

    /// <summary>The hand would lie on him and his heart: the line seems to begin below him, at an imp.</summary>
    private static bool IsAtFeet(Vector3 way) => way.Z < 0;

    private bool IsOnSomebody(Cell cell)
    {
        foreach (var one in Grid.characters)
        {
            var way = cell.Transform.Position - one.Transform.Position;
            if (one.team != Prop.Team.enemy && way.Z is > 0 and < Before && way.X is > -Right and < Left) return true;
        }

        return false;
    }

    /// <summary>Keeps the best way on from there: over pests of one colour, any colour again after a star, and not past faces.</summary>
    private void Search(List<Cell> line, Block.Type colour = Block.Type.joker, int prizes = 0, int hidden = 0)
    {
        int worth = line.Count + prizes - hidden * HiddenCosts;
        if (worth > _worth && (_walked == null || prizes > 0))
        {
            _worth = worth;
            _line.Clear();
            _line.AddRange(line);
        }

        if (line.Count == Longest) return;
        foreach (var next in Grid.GetNeighboursAllDirections(line[^1]))
        {
            if (next.block == null || next.prop == null || line.Contains(next)) continue;
            var prop = next.prop;
            bool isStar = prop.orb;
            if (isStar ? !prop.active : prop.team != Prop.Team.enemy || (colour != Block.Type.joker && next.block.type != colour)) continue;
            bool isHidden = IsOnSomebody(next) || line.Count == 1 && IsAtFeet(next.Transform.Position - line[0].Transform.Position);
            line.Add(next);
            Search(line, isStar ? Block.Type.joker : next.block.type, prizes + (isStar ? StarWorth : prop.enraged ? BurningWorth : 0),
                hidden + (isHidden ? 1 : 0));
            line.RemoveAt(line.Count - 1);
        }
    }
}
