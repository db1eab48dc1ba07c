namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The puffing of the engine, a scale for a track that lights up, and a hand that shows a new player what to do.</summary>
public sealed class RailFeel : Component
{
    private const float Semitone = 1.0594631f, PuffsOfBlock = 2, HandSeconds = 1.7f, HandHeight = .5f;

    private static readonly int[] Scale = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24];

    private int _lit, _puffs;
    private float _way;
    private bool _hasHelped;

    public required GameManager Manager { get; init; }
    public required SoundSource Source { get; init; }
    public required SoundSource Notes { get; init; }
    public required Transform Hint { get; init; }

    protected override void OnCreated() => Manager.Happened += (what, _) =>
    {
        switch (what)
        {
            case GameManager.Happening.Lifted: Source.Play(SoundBook.PickUp); break;
            case GameManager.Happening.Refused: Source.Play(SoundBook.Error, .5f); break;
            case GameManager.Happening.Placed:
                Source.Play(SoundBook.PutDown);
                (_lit, _hasHelped) = (0, true);
                break;
            case GameManager.Happening.Lit: Play(SoundBook.Star, _lit++); break;
            case GameManager.Happening.Completed:
                Source.Play(SoundBook.Whoosh);
                _lit = 0;
                break;
            case GameManager.Happening.Coin: Play(SoundBook.Coin, _lit++); break;
            case GameManager.Happening.Boarded: Source.Play(SoundBook.Pop); break;
            case GameManager.Happening.Arrived: Source.Play(SoundBook.OrderBell); break;
            case GameManager.Happening.Stopped: Source.Play(SoundBook.Thud); break;
        }
    };

    protected override void OnUpdate()
    {
        if (Manager.train.IsMoving) _way += Manager.trainSpeed * Clock.Delta * PuffsOfBlock;
        if (_way > _puffs)
        {
            _puffs = (int)_way + 1;
            Source.Play(SoundBook.Step, _puffs % 2 == 0 ? .5f : .3f);
        }

        ShowHand();
    }

    /// <summary>From a piece that is out of place to where it belongs.</summary>
    private void ShowHand()
    {
        Hint.Position = GameManager.OutOfSight;
        if (_hasHelped) return;
        foreach (var cell in Manager.train.grid.cells)
        {
            if (cell.block == null || !cell.block.track || cell.block.Object.Parent == cell.Object) continue;
            float t = Math.Clamp(Clock.Time % HandSeconds / HandSeconds * 1.5f - .25f, 0, 1);
            t *= t * (3 - 2 * t);
            Hint.Position = Vector3.Lerp(cell.Transform.Position, cell.block.Object.Parent!.Transform.Position, t) + new Vector3(0, HandHeight, 0);
            return;
        }
    }

    private void Play(SoundClip clip, int step)
    {
        Notes.Pitch = MathF.Pow(Semitone, Scale[Math.Min(step, Scale.Length - 1)]);
        Notes.Play(clip, .7f);
    }
}
