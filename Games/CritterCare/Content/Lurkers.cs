namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// As long as more boars are to come, some of them glower out of the lavender behind the player. Whoever walks up to them finds nobody: they wait for
/// their turn.
/// </summary>
public sealed class Lurkers : Component
{
    private const float Nearest = 2.9f, Farthest = 7, Aside = 3.2f, Size = 1.45f, Pops = .35f, Hidden = .5f, Low = -.12f;

    /// <summary>Where they look out, seen from the player.</summary>
    private static readonly Vector3[] Places = [new(-1.25f, Low, 4.1f), new(1.45f, Low, 4.7f)];

    private readonly Transform[] _all = new Transform[Places.Length];
    private readonly float[] _hiddenUntil = new float[Places.Length];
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

    protected override void OnUpdate()
    {
        for (int i = 0; i < _all.Length; i++)
        {
            var way = _all[i].Position - Walker.Position;
            bool isInPlace = way.Z > Nearest && way.Z < Farthest && MathF.Abs(way.X) < Aside && !Field.IsLastHerd && IsFree(_all[i].Position);
            if (_isOut[i])
            {
                _all[i].TurnTo(Walker.Position with { Y = _all[i].Position.Y }, Clock.Share(Size));
                if (!isInPlace) Duck(i);
            }
            else if (Clock.Time > _hiddenUntil[i] && !Field.IsLastHerd && IsFree(Walker.Position + Places[i])) LookOut(i);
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
        (_isOut[number], _hiddenUntil[number]) = (false, Clock.Time + Pops + Hidden);
        _all[number].KillTweens();
        _all[number].TweenScale(0, Pops);
    }

    private void LookOut(int number)
    {
        _isOut[number] = true;
        (_all[number].Position, _all[number].Angles) = (Walker.Position + Places[number], new(0, 180, 0));
        _all[number].KillTweens();
        _all[number].TweenScale(Size, Pops).Ease(Ease.OutBack);
    }
}
