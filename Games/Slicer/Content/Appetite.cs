namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>The guest's mouth: it waters at the sight of slices, snaps at each that comes, and has something to say in the end.</summary>
internal sealed class Appetite : Component
{
    private const float Rate = 20, ChewSeconds = .13f, Idle = .25f, Longing = .7f, Pant = 2.4f, ClearSeconds = .3f;
    private const float ServeSeconds = .35f, Away = 6, SwimSeconds = .6f, GatherSeconds = 1.1f;

    private const int MostSteps = 12;

    /// <summary>So many slices are a feast, and so many more than the neighbour can bear to watch.</summary>
    private const int Feast = 4, Envy = 7, SlicesAHop = 2;
    private const float HopHeight = .5f, HopSeconds = .34f, LeapHeight = 1.3f, LeapSeconds = .8f;

    private float open, sinceBite = 1;
    private int eaten;

    public required SliceManager Food { get; init; }
    public required Transform Jaw { get; init; }
    public required Dish Dish { get; init; }

    /// <summary>They held what has been served, and go with it.</summary>
    public required Transform Pin { get; init; }
    public required Transform Pole { get; init; }
    public required SoundSource Source { get; init; }

    /// <summary>The eater's head, and the one who only bathes.</summary>
    public required Transform Head { get; init; }
    public required Transform Neighbour { get; init; }

    public required Transform[] Onlookers { get; init; }
    public required EndScreen End { get; init; }

    protected override void OnUpdate()
    {
        sinceBite += Clock.Delta;
        if (Food.Eaten != eaten)
        {
            (eaten, sinceBite) = (Food.Eaten, 0);
            Source.TuneTo(Math.Min(eaten, MostSteps));
            Source.Play(SoundBook.Gulp);
            Source.Play(SoundBook.Crunch, .6f);
            if (eaten == Food.EatablePieces.Count) Praise();
        }

        if (Food.IsEating && Pin.LocalScale == Vector3.One)
        {
            Pin.TweenScale(0, ClearSeconds);
            Pole.TweenScale(0, ClearSeconds);
            Serve();
            Gather();
        }

        float wish = eaten > 0 && eaten == Food.EatablePieces.Count ? Idle : Food.IsEating ? 1 : Food.EatablePieces.Count > 0 ? Longing : Idle;
        if (!Food.IsEating) wish += .12f * MathF.Sin(Clock.Time * Pant);
        open = open.Nearing(sinceBite < ChewSeconds ? 0 : wish, Rate);
        Jaw.LocalAngles = new(HotSpring.JawOpen * open, 0, 0);
    }

    /// <summary>Each slice is seen whole before it is gone, and what is left leaves the picture.</summary>
    private void Serve()
    {
        if (Food.MainPiece != null) Food.MainPiece.Transform.TweenMoveBy(new(0, Away, 0), ServeSeconds).Ease(Ease.InQuad);
        foreach (var bouncer in Food._boucers)
        {
            bouncer.Object.Require<Trail>().Enabled = false;
            bouncer.Transform.TweenMoveBy(new(0, Away, 0), ServeSeconds).Ease(Ease.InQuad);
        }

        for (int i = 0; i < Food.EatablePieces.Count; i++)
        {
            var piece = Food.EatablePieces[i];
            piece.Object.Require<Body>().IsKinematic = true;
            piece.Transform.KillTweens();
            float size = Meal.SizeOf(piece.Object.Require<MeshRenderer>().Mesh!);
            piece.Transform.TweenScale(size, ServeSeconds);
            piece.Transform.TweenRotate(Dish.Upright, ServeSeconds);
            var place = Meal.Served[i % Meal.Served.Length];
            piece.Transform.TweenMove(place, ServeSeconds).Ease(Ease.OutQuad);
            piece.Object.Add(new Morsel { Mouth = Food._mouth, Size = size });
        }
    }

    /// <summary>He comes over to where the woods are behind him, and the others to where crumbs will be.</summary>
    private void Gather()
    {
        var eater = Head.Parent!;
        eater.TweenMove(Meal.Seat, SwimSeconds);
        eater.TweenRotate(new Vector3(0, Meal.Looks.Y - Dish.GuestLooks.Y, 0), SwimSeconds);
        Head.TweenLocalRotate(new Vector3(Meal.Looks.X, Dish.GuestLooks.Y, 0), SwimSeconds);
        Neighbour.TweenMove(Meal.Beside, GatherSeconds);
        Neighbour.Object.FindDeep(Guests.Asleep)!.SetActive(false);
        Neighbour.Object.FindDeep(Guests.Awake)!.SetActive(true);
        for (int i = 0; i < Onlookers.Length; i++)
        {
            var (place, turn) = Meal.Onlookers[i];
            Onlookers[i].TweenMove(place, GatherSeconds);
            Onlookers[i].TweenRotate(new Vector3(0, turn, 0), GatherSeconds);
        }
    }

    /// <summary>The more slices somebody has cut, the gladder the eater.</summary>
    private void Praise()
    {
        End._messageText.Text = eaten switch
        {
            1 => "One slice, gone in a gulp. Four make a feast!", < Feast => $"{eaten} slices, gone in a gulp. Four make a feast!",
            < Envy => $"{eaten} slices, what a feast! Seven wake the neighbour!",
            _ => $"{eaten} slices! Now the neighbour is hungry, too!",
        };
        Head.TweenLocalJump(Head.LocalPosition, HopHeight, HopSeconds * (eaten / SlicesAHop), eaten / SlicesAHop);
        if (eaten < Envy) return;
        Neighbour.TweenLocalJump(Neighbour.LocalPosition, LeapHeight, LeapSeconds);
        Source.Play(SoundBook.Splash);
    }
}
