namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Before the player sets out, boars glower at him out of the lavender. Once he has left them or walked up to them they are gone for good:
/// from then on every boar that glowers is one that his pets can chase.
/// </summary>
public sealed class Lurkers : Component
{
    private const float Nearest = 2.9f, Farthest = 7, Aside = 3.2f, Size = 1.45f, Pops = .35f, Low = -.12f;

    /// <summary>Where they look out, seen from the player.</summary>
    private static readonly Vector3[] Places = [new(-1.25f, Low, 3.3f), new(1.35f, Low, 3.7f)];

    private readonly Transform[] _all = new Transform[Places.Length];
    private readonly bool[] _isOut = new bool[Places.Length];

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < _all.Length; i++)
        {
            var boar = Pet.Create(Critters.Boar, name: "Lurker");
            boar.Add(new ClipPlayer(PetClips.Idle) { PlaysAtOnce = true });
            boar.Transform.LocalScale = Vector3.Zero;
            _all[i] = boar.Transform;
            Object.Add(boar);
        }
    }

    protected override void OnStarted()
    {
        var ground = Scenes.Find<WalkGround>()!;
        for (int i = 0; i < _all.Length; i++)
        {
            var place = Walker.Position + Places[i];
            if (!IsFree(place) || !ground.FindNearest(place, Size, out _)) continue;
            _isOut[i] = true;
            (_all[i].Position, _all[i].Angles) = (place, new(0, 180, 0));
            _all[i].TweenScale(Size, Pops).Ease(Ease.OutBack);
        }
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < _all.Length; i++)
        {
            if (!_isOut[i]) continue;
            var way = _all[i].Position - Walker.Position;
            if (way.Z is < Nearest or > Farthest || MathF.Abs(way.X) > Aside || !IsFree(_all[i].Position)) Duck(i);
            else _all[i].TurnTo(Walker.Position with { Y = _all[i].Position.Y }, Clock.Share(Size));
        }
    }

    /// <summary>Not where somebody else stands.</summary>
    private bool IsFree(Vector3 place)
    {
        foreach (var boar in Field.Boars)
            if (Vector3.Distance(boar.Transform.Position, place) < Size) return false;
        return true;
    }

    private void Duck(int number)
    {
        _isOut[number] = false;
        _all[number].KillTweens();
        _all[number].TweenScale(0, Pops);
    }
}
