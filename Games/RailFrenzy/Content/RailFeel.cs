namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The puffing of the engine, a scale for a track that lights up, and a hand that shows a new player what to do.</summary>
public sealed class RailFeel : Component
{
    private const float PuffsOfBlock = 2, HandSeconds = 1.7f, HandHeight = .2f, HandAside = .3f, HandBelow = .95f, Grip = .3f;

    private const float HopPause = .22f, HopSeconds = .55f, HopHeight = 1;

    /// <summary>Where they get off, before the train as we see it: there they hide nobody. More than two cars full wave from their seats.</summary>
    private static readonly Vector3[] Platform =
        [new(1.1f, 0, -1.15f), new(1, 0, -.2f), new(1.15f, 0, 1.25f), new(1.95f, 0, 1.2f), new(1.15f, 0, 1.95f), new(1.5f, 0, 2.7f)];

    /// <summary>How far into the station they get off: past the house.</summary>
    private const float Past = -1.4f;

    private int _lit, _puffs;
    private float _way;
    private bool _hasHelped;
    private float _nextHop;
    private int _onPlatform;

    /// <summary>Nobody has moved a track yet.</summary>
    public bool IsNew => !_hasHelped;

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
            case GameManager.Happening.Arrived:
                Source.Play(SoundBook.OrderBell);
                _onPlatform = 0;
                break;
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
        if (Clock.Time >= _nextHop) LetHopOff();
    }

    /// <summary>At the station they get off one after the other, each glad to be there.</summary>
    private void LetHopOff()
    {
        if (_onPlatform == Platform.Length) return;
        foreach (var car in Manager.TrainCars)
        {
            if (car.grid.levelName != CellGrid.STATION) continue;
            for (int i = 0; i < car.passangers.Length; i++)
            {
                var guest = car.passangers[i].model.Transform;
                if (!car.passangers[i].boarded || guest.Object.Parent == car.grid.Object
                    || guest.Position.Z < car.grid.Transform.Position.Z + Past) continue;
                _nextHop = Clock.Time + HopPause;
                guest.Object.SetParent(car.grid.Object);
                guest.TweenJump(car.grid.Transform.Position + Platform[_onPlatform++], HopHeight, HopSeconds);
                if (guest.Object.GetInChildren<ClipPlayer>() is { } moves && moves != null) moves.Play(FigureClips.Cheer);
                Play(SoundBook.Pop, i * 2);
                return;
            }
        }
    }

    /// <summary>Holds what is carried; a new player sees it go from a piece that is out of place to where that belongs, below both of them.</summary>
    private void ShowHand()
    {
        Hint.Position = GameManager.OutOfSight;
        var held = Manager.train.grid.activeBlock;
        if (held != null)
        {
            Hint.Position = held.Transform.Position + Grip * Vector3.UnitZ;
            return;
        }

        if (_hasHelped || Manager.gameOverPopup.Object.ActiveSelf) return;
        foreach (var cell in Manager.train.grid.cells)
        {
            if (cell.block == null || !cell.block.track || cell.block.Object.Parent == cell.Object) continue;
            float t = Math.Clamp(Clock.Time % HandSeconds / HandSeconds * 1.5f - .25f, 0, 1);
            t *= t * (3 - 2 * t);
            var place = Vector3.Lerp(cell.Transform.Position, cell.block.Object.Parent!.Transform.Position, t);
            Hint.Position = place + new Vector3(-HandAside * Math.Clamp(place.X, -1, 1), HandHeight, HandBelow);     // towards the middle
            return;
        }
    }

    private void Play(SoundClip clip, int step)
    {
        Notes.TuneTo(Pentatonic.At(step));
        Notes.Play(clip, .7f);
    }
}
