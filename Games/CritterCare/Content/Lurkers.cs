namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Before the player sets out, boars glower at him out of the lavender. Once he has left them or walked up to them they are gone for good:
/// from then on every boar in the picture is one that his pets can chase.
/// </summary>
public sealed class Lurkers : Component
{
    private const float Nearest = 2.9f, Farthest = 7, Aside = 3.2f, Size = 1.45f, Pops = .35f, Low = -.12f;

    /// <summary>Where they look out, seen from the player.</summary>
    private static readonly Vector3[] Places = [new(-1.25f, Low, 4.1f), new(1.45f, Low, 4.7f)];

    private readonly Transform[] _all = new Transform[Places.Length];
    private readonly bool[] _isOut = new bool[Places.Length];
    private bool _hasBegun;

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

    protected override void OnUpdate()
    {
        if (!_hasBegun) LookOut();
        for (int i = 0; i < _all.Length; i++)
        {
            if (!_isOut[i]) continue;
            var way = _all[i].Position - Walker.Position;
            bool isInPlace = way.Z > Nearest && way.Z < Farthest && MathF.Abs(way.X) < Aside && !Field.IsLastHerd && IsFree(_all[i].Position);
            if (isInPlace) _all[i].TurnTo(Walker.Position with { Y = _all[i].Position.Y }, Clock.Share(Size));
            else Duck(i);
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

    private void LookOut()
    {
        _hasBegun = true;
        for (int i = 0; i < _all.Length; i++)
        {
            var place = Walker.Position + Places[i];
            if (Field.IsLastHerd || !IsFree(place)) continue;
            _isOut[i] = true;
            (_all[i].Position, _all[i].Angles) = (place, new(0, 180, 0));
            _all[i].TweenScale(Size, Pops).Ease(Ease.OutBack);
        }
    }
}
