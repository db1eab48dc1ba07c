namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Before the player sets out, boars glower at him out of the lavender. Once he has left them or walked up to them they are gone for good:
/// from then on every boar that glowers is one that his pets can chase. One that they have beaten sits before them after a fight, seeing stars.
/// </summary>
public sealed class Lurkers : Component
{
    private const float Nearest = 2.9f, Farthest = 7, Aside = 3.2f, Size = 1.45f, Pops = .35f, Low = -.12f, Flight = .9f, Whirl = 200;

    /// <summary>A beaten one: from how near and how far before the player it still sits there, and how it looks past us.</summary>
    private const float NearestBeaten = 1.4f, FarthestBeaten = 6.5f, Dazed = 195;

    /// <summary>So long a beaten one waits for room to sit down; later nobody would know any more who it is.</summary>
    private const float Patience = 1.2f;

    /// <summary>How far one of them reaches to each side.</summary>
    public const float Stout = .8f;

    /// <summary>The stars over a beaten one's head.</summary>
    private const int Stars = 3;

    private const float Crown = 1, Orbit = .34f, StarSize = .24f;

    /// <summary>Where they look out, seen from the player.</summary>
    private static readonly Vector3[] Places = [new(-1.25f, Low, 3.3f), new(1.35f, Low, 3.7f)], BeatenPlaces = [new(.85f, 0, -2.9f)];

    private Vector3[] _places = Places;
    private Transform[] _all = [];
    private bool[] _isOut = [];
    private readonly List<Transform> _stars = [];
    private float _due;
    private bool _isWaiting = true;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>These have had enough.</summary>
    public bool AreBeaten { get; init; }

    /// <summary>Where the first one sits; none while nobody is out.</summary>
    public Vector3? Shown => _isOut[0] ? _all[0].Position : null;

    protected override void OnCreated()
    {
        if (AreBeaten) _places = BeatenPlaces;
        (_all, _isOut) = (new Transform[_places.Length], new bool[_places.Length]);
        for (int i = 0; i < _all.Length; i++)
        {
            var boar = Pet.Create(AreBeaten ? Critters.HurtBoar : Critters.Boar, name: "Lurker");
            if (AreBeaten) boar.Add(SeeingStars());
            boar.Add(new ClipPlayer(PetClips.Idle) { PlaysAtOnce = true });
            boar.Transform.LocalScale = Vector3.Zero;
            _all[i] = boar.Transform;
            Object.Add(boar);
        }

        if (!AreBeaten) return;
        _isWaiting = false;
        Field.BoarLeft += () => (_isWaiting, _due) = (Field.Boars.Count == 0, Clock.Time + Flight);
    }

    protected override void OnUpdate()
    {
        if (_isWaiting && Clock.Time >= _due) LookOut();
        foreach (var stars in _stars) stars.LocalAngles = new(0, Clock.Time * Whirl, 0);
        for (int i = 0; i < _all.Length; i++)
        {
            if (!_isOut[i]) continue;
            var way = _all[i].Position - Walker.Position;
            bool isInSight = AreBeaten ? way.Z is > -FarthestBeaten and < -NearestBeaten : way.Z is > Nearest and < Farthest;
            if (!isInSight || MathF.Abs(way.X) > Aside || !IsTheirTime || !IsFree(_all[i].Position)) Duck(i);
            else if (!AreBeaten) _all[i].TurnTo(Walker.Position with { Y = _all[i].Position.Y }, Clock.Share(Size));
        }
    }

    private bool IsTheirTime => AreBeaten ? !Field.Pets.Exists(Pack.IsFighting) : !Field.IsLastHerd;

    private SceneObject SeeingStars()
    {
        var stars = new SceneObject("Stars", position: new(0, Crown, 0));
        for (int i = 0; i < Stars; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Stars);
            stars.Add(new SceneObject("Star", new Vector3(cos, 0, sin) * Orbit, scale: StarSize) { Treasure.StarShape.Drawn(Palette.Yellow) });
        }

        _stars.Add(stars.Transform);
        return stars;
    }

    /// <summary>Not where somebody else stands.</summary>
    private bool IsFree(Vector3 place)
    {
        foreach (var boar in Field.Boars)
            if (Vector3.Distance(boar.Transform.Position, place) < Size) return false;
        return true;
    }

    /// <summary>The pets, for the one that sits down among them.</summary>
    private bool HaveMadeRoom()
    {
        foreach (var pet in Field.Pets)
            if (Vector3.Distance(pet.Transform.Position, Walker.Position + _places[0]) < Size) return false;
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
        bool fits = !AreBeaten || HaveMadeRoom();
        _isWaiting = !fits && Clock.Time < _due + Patience;
        if (!fits) return;
        var ground = Scenes.Find<WalkGround>()!;
        for (int i = 0; i < _all.Length; i++)
        {
            var place = Walker.Position + _places[i];
            if (!IsTheirTime || !IsFree(place) || !ground.FindNearest(place, Size, out _)) continue;
            _isOut[i] = true;
            (_all[i].Position, _all[i].Angles) = (place, new(0, AreBeaten ? Dazed : 180, 0));
            _all[i].TweenScale(Size, Pops).Ease(Ease.OutBack);
        }
    }
}
