namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Draws bricks that lie near each other as one stack on a pallet: a building site, and no litter. Each can still be taken where it really lies, and
/// whoever stands at a stack touches all of them.
/// </summary>
internal sealed class TidyStacks : Component
{
    /// <summary>How far from its stack a brick may really lie, and how many there is room for.</summary>
    private const float Reach = .88f;
    private const int Most = 8;

    private const float BetweenLooks = .25f, Slant = 14;

    private readonly List<StackedBrick> _loose = [];
    private readonly List<BrickStack> _stacks = [];
    private float _next;

    public required Battlefield Field { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < _next) return;
        _next = Clock.Time + BetweenLooks;
        _loose.Clear();
        foreach (var brick in World.Current.Get<LooseBricks>().All)
            if (brick.Stack == null && brick.IsAtRest && !Join(brick)) _loose.Add(brick);
        while (_loose.Count > 0) Found(FindMiddle());
    }

    private bool Join(StackedBrick brick)
    {
        foreach (var stack in _stacks)
        {
            if (stack.Bricks.Count is 0 or Most || Vector3.Distance(stack.Place, brick.Place) > Reach) continue;
            stack.Add(brick);
            return true;
        }

        return false;
    }

    /// <summary>The place from which the most of them are within reach, and the first one with them: its own, or between it and another.</summary>
    private Vector3 FindMiddle()
    {
        var first = _loose[0].Place;
        var (middle, most) = (first, 0);
        foreach (var other in _loose)
        {
            var place = (first + other.Place) / 2;
            if (Vector3.Distance(place, first) > Reach || !Field.IsFree(new(place.X, place.Z))) continue;
            int near = 0;
            foreach (var brick in _loose)
                if (Vector3.Distance(brick.Place, place) < Reach) near++;
            if (near > most) (middle, most) = (place, near);
        }

        return middle;
    }

    private void Found(Vector3 place)
    {
        var stack = _stacks.Find(static one => one.Bricks.Count == 0);
        if (stack == null)
        {
            stack = new(new("Pallet") { FortParts.Pallet.Drawn(), new ContactShade { Sides = new(1.35f, 1.35f) } });
            Object.Add(stack.Pallet);
            _stacks.Add(stack);
        }

        stack.Lay(place, Field.CameraHeading + Slant * MathF.Sin(place.X * 5 + place.Z * 3));
        for (int i = _loose.Count - 1; i >= 0; i--)
        {
            if (stack.Bricks.Count == Most || Vector3.Distance(_loose[i].Place, place) >= Reach) continue;
            stack.Add(_loose[i]);
            _loose.RemoveAt(i);
        }
    }
}

/// <summary>Some bricks, two to a course, each course across the one below.</summary>
internal sealed class BrickStack(SceneObject pallet)
{
    private const float Thick = .23f, Apart = .17f, Floor = .09f;

    public SceneObject Pallet { get; } = pallet;
    public List<StackedBrick> Bricks { get; } = [];
    public Vector3 Place { get; private set; }

    public void Lay(Vector3 place, float turn)
    {
        Place = place;
        (Pallet.Transform.Position, Pallet.Transform.Angles) = (place, new(0, turn, 0));
    }

    public void Add(StackedBrick brick)
    {
        brick.Stack = this;
        Bricks.Add(brick);
        Arrange();
    }

    public void Remove(StackedBrick brick)
    {
        Bricks.Remove(brick);
        Arrange();
    }

    /// <summary>There is no pallet below a single one. All find their seats anew.</summary>
    private void Arrange()
    {
        Pallet.SetActive(Bricks.Count > 1);
        foreach (var brick in Bricks) brick.Stir();
    }

    /// <summary>Where a brick belongs, and how it is turned.</summary>
    public (Vector3 Place, Quaternion Turn) SeatOf(StackedBrick brick)
    {
        int number = Bricks.IndexOf(brick), course = number / 2;
        bool isAlone = number % 2 == 0 && number == Bricks.Count - 1;
        var turn = Pallet.Transform.Rotation * Angles3.ToRotation(0, course % 2 * 90, 0);
        var aside = isAlone ? Vector3.Zero : new Vector3(0, 0, number % 2 == 0 ? -Apart : Apart);
        return (Place + new Vector3(0, (Pallet.ActiveSelf ? Floor : 0) + course * Thick, 0) + Vector3.Transform(aside, turn), turn);
    }
}

/// <summary>All bricks of the forts, wherever they are.</summary>
internal sealed class LooseBricks
{
    public List<StackedBrick> All { get; } = [];
}

/// <summary>Belongs around all that is drawn of a brick, and puts it onto its stack for as long as it lies there.</summary>
internal sealed class StackedBrick : Component
{
    private const float Pace = 9, Still = .002f, Straight = .9999f;

    private Liftable? _brick;
    private Vector3 _before;
    private bool _isHome = true, _isSeated;

    /// <summary>Nobody has touched it since the battle began: it lies on its stack from the first moment on.</summary>
    private bool _isUntouched = true;

    /// <summary>None while it is carried, or falls.</summary>
    public BrickStack? Stack { get; set; }

    /// <summary>Where it really lies.</summary>
    public Vector3 Place => _brick!.Transform.Position with { Y = 0 };

    public bool IsAtRest { get; private set; }

    /// <summary>Its seat is another one now.</summary>
    public void Stir() => _isSeated = false;

    protected override void OnEnabled()
    {
        _brick = Object.GetInParents<Liftable>();
        IsAtRest = _brick != null && _brick.ReadyToLift;
        World.Current.Get<LooseBricks>().All.Add(this);
    }

    protected override void OnDisabled()
    {
        Leave();
        World.Current.Get<LooseBricks>().All.Remove(this);
    }

    protected override void OnLateUpdate()
    {
        bool isLoose = _brick != null && _brick.ReadyToLift;      // built in, it is gone, and only its look is left
        if (isLoose && _isSeated) return;       // nearly all of them, nearly all the time
        var place = isLoose ? _brick!.Transform.Position : default;
        IsAtRest = isLoose && Vector3.Distance(place, _before) < Still;
        _before = place;
        if (!isLoose)
        {
            Leave();
            _isUntouched = false;
        }

        if (Stack is { } stack)
        {
            var seat = stack.SeatOf(this);
            (Transform.Position, Transform.Rotation) = _isUntouched ? seat
                : (Transform.Position.Nearing(seat.Place, Pace), Transform.Rotation.Nearing(seat.Turn, Pace));
            _isUntouched = false;
            _isSeated = Vector3.Distance(Transform.Position, seat.Place) < Still
                && MathF.Abs(Quaternion.Dot(Transform.Rotation, seat.Turn)) > Straight;
            _isHome = false;
        }
        else if (!_isHome)
        {
            (Transform.LocalPosition, Transform.LocalRotation) =
                (Transform.LocalPosition.Nearing(Vector3.Zero, Pace), Transform.LocalRotation.Nearing(Quaternion.Identity, Pace));
            _isHome = Transform.LocalPosition.Length() < Still && MathF.Abs(Transform.LocalRotation.W) > Straight;
        }
    }

    private void Leave()
    {
        Stack?.Remove(this);
        (Stack, _isSeated) = (null, false);
    }
}
