namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// When the last rival has fallen, the player leaps to his side and throws up his arms. The last picture shows who has won before his own fort, with
/// his archers cheering on it, and at his side who has lost.
/// </summary>
public sealed class Triumph : Component
{
    private const float After = .9f, LeapSeconds = .6f, LeapHeight = 2.2f, Beside = 1.3f, Picture = 1.95f, Cleared = 2.4f;

    /// <summary>So long who has lost lies there.</summary>
    private const float Rests = .45f;

    /// <summary>How far the picture of who has won goes down behind its keys, as a share of the view: above him his archers look out, and no words
    /// lie on them.</summary>
    public const float BehindKeys = .14f;

    /// <summary>How far from each other they stand in the last picture.</summary>
    private const float Apart = .95f;

    /// <summary>Another fort so far before them would stand in the corner of the picture, cut in two, once that has come over to them.</summary>
    private const float InTheWay = 2.5f, ComesOverIn = 1;

    /// <summary>How far before the yard of the fort: on a ship there is less room.</summary>
    private static readonly float[] Before = [1.2f, .7f];

    /// <summary>What the cloth of a flag hides, from its pole: to the left and to the right as we see it, and how far behind it.</summary>
    private const float LeftOfFlag = -.6f, RightOfFlag = 1.5f, BehindFlag = 2.6f;

    private static readonly float[] Ways = [90, -90, 135, -135, 180, 45, -45, 0];

    /// <summary>
    /// How long somebody is who lies there, where his face is then, how far he may be thrown so that no wall is in his way, and how fast he flies.
    /// </summary>
    private const float Length = 1.9f, Crowded = 1.8f, Face = 1.4f, Farthest = 3.6f, Step = .6f, ThrowSeconds = .3f;

    private readonly List<RampartRaiseCharacter> _rivals = [];
    private RampartRaiseCharacter? _player, _other;
    private RampartRaiseFort? _castle;
    private bool _isOver;

    public required RampartRaiseEngine Engine { get; init; }
    public required Battlefield Field { get; init; }

    /// <summary>Who is in the last picture, and the fort of who has won.</summary>
    public IEnumerable<SceneObject> Heroes()
    {
        if (_player != null) yield return _player.Object;
        if (_other != null) yield return _other.Object;
        if (_castle == null) yield break;
        foreach (var block in _castle.Blocks) yield return block.Object;
    }

    protected override void OnStarted() => _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC);

    protected override void OnUpdate()
    {
        foreach (var rival in Engine.RampartRaiseCharacters)
            if (rival.IsNPC && !rival.Alive && !_rivals.Contains(rival))
            {
                _rivals.Add(rival);
                ThrowIntoTheOpen(rival.Transform);
            }

        if (!Engine.HasEnded) return;
        LetRivalsRest();
        if (Engine.Canvas != null) Engine.Canvas.Object.SetActive(false);       // nobody needs his health any more, and it lies on faces
        if (_isOver || _player == null) return;
        _isOver = true;
        if (_player.Alive)
        {
            Tweens.After(After, Leap).For(this);
            Tweens.After(Picture - Rests, () => GetUp(_rivals[^1])).For(this);
            Tweens.After(Picture, () => Pose(_player, _rivals[^1])).For(this);
            return;
        }

        var rivals = Engine._npcCharacters;
        if (rivals.Count > 0) Pose(rivals.Find(rival => rival.Id == _player.StruckBy) ?? rivals[0], _player);
        Tweens.After(Rests, () => GetUp(_player)).For(this);
    }

    /// <summary>Those who have won stay where they are, and cheer: they would walk about before the face of who has lost.</summary>
    private void LetRivalsRest()
    {
        foreach (var rival in Engine._npcCharacters)
        {
            if (rival._agent == null || !rival._agent.Enabled) continue;
            rival._agent.Enabled = false;
            rival._animator.Trigger("Cheer");
        }

        foreach (var rival in Engine._npcCharacters) rival._animator.Set("moving", false);
    }

    private void Leap()
    {
        if (_player == null || _rivals.Count == 0) return;
        if (_player.Object.TryGet<PlayerController>(out var controller)) controller.Enabled = false;
        if (_player.Get<Body>() is { } body) (body.Velocity, body.IsKinematic) = (Vector3.Zero, true);
        _player._animator.Set("moving", false);
        _player._stackParent.TweenScale(0, LeapSeconds / 2);         // a tower of bricks would hide whom the picture is about
        _player.Transform.KillTweens(complete: true);
        _player.Transform.Angles = new(0, Field.CameraHeading + 180, 0);
        var goal = FindPlace(_rivals[^1].Transform);
        if (Engine._deathCamParent is { } closeUp) closeUp.TweenMove((HeadOf(_rivals[^1].Transform) with { Y = 0 } + goal) / 2, LeapSeconds);
        _player.Transform.TweenJump(goal, LeapHeight, LeapSeconds)
            .OnComplete(() => _player._animator.Trigger("Cheer"));
    }

    /// <summary>He may have fallen while he ran, and would run on where he stands.</summary>
    private static void GetUp(RampartRaiseCharacter fallen)
    {
        fallen._animator.Set("moving", false);
        fallen._animator.Set("Dead", false);
    }

    /// <summary>Everybody to his place for the last picture, before the largest fort of who has won.</summary>
    private void Pose(RampartRaiseCharacter victor, RampartRaiseCharacter loser)
    {
        if (!victor.IsNPC) _other = loser;      // he lies at the player's feet, also where no fort is left
        var aside = new Vector3(Field.View.Z, 0, -Field.View.X) * Apart;
        var castle = Engine.LevelForts.FindAll(fort => fort.Id == victor.Id && FindRoom(fort, aside) is not null)
            .MaxBy(static fort => fort.Blocks.Count);
        if (castle == null) return;
        (_castle, _other) = (castle, victor.IsNPC ? victor : loser);
        var middle = FindRoom(castle, aside)!.Value;
        foreach (var piece in Scenes.FindAll<Liftable>())
            if (piece.ReadyToLift && Vector3.Distance(piece.Transform.Position, middle) < Cleared) piece.Object.SetActive(false);
        Put(victor, middle + aside);
        Put(loser, middle - aside);
        foreach (var other in Engine._npcCharacters)
            if (other != victor) Put(other, new(Field.Homes[other.Id].X, 0, Field.Homes[other.Id].Y));
        victor._animator.Trigger("Cheer");
        castle.Object.Find(FortKit.Flag)!.SetActive(false);        // it would hang before somebody's face
        Tweens.After(ComesOverIn, () => ClearForeground(middle)).For(this);
        foreach (var archer in Engine.Archers)
        {
            if (archer.MyFort != castle) continue;
            archer.Transform.Angles = new(0, Field.CameraHeading + 180, 0);
            archer._animator.Trigger("Cheer");
        }

        if (Engine._deathCamParent is not { } closeUp) return;
        closeUp.KillTweens();
        closeUp.Position = middle;
    }

    private void ClearForeground(Vector3 middle)
    {
        foreach (var fort in Engine.LevelForts)
            fort.Object.SetActive(Vector3.Dot(fort.Transform.Position - middle, Field.View) > -InTheWay);
        foreach (var archer in Engine.Archers) archer.Object.SetActive(archer.MyFort!.Object.ActiveSelf);
    }

    /// <summary>Where two of them can stand before a fort.</summary>
    private Vector3? FindRoom(RampartRaiseFort fort, Vector3 aside)
    {
        foreach (float before in Before)
        {
            var middle = (fort.Transform.Position with { Y = 0 }) - Vector3.UnitZ * before;
            if (IsFree(middle + aside) && IsFree(middle - aside)) return middle;
        }

        return null;
    }

    private void Put(RampartRaiseCharacter somebody, Vector3 place)
    {
        somebody.Transform.KillTweens(complete: true);
        (somebody.Transform.Position, somebody.Transform.Angles) = (place, new(0, Field.CameraHeading + 180, 0));
        somebody._stackParent.LocalScale = Vector3.Zero;        // a tower of bricks would hide the fort
    }

    /// <summary>He falls across the picture, where nothing stands and the winner has room at his feet: with his head in a wall he would look like a
    /// mistake.</summary>
    private void ThrowIntoTheOpen(Transform fallen)
    {
        if (!Throw(fallen, clearOfPlayer: true)) Throw(fallen, clearOfPlayer: false);
    }

    /// <returns>Whether there is such a place.</returns>
    private bool Throw(Transform fallen, bool clearOfPlayer)
    {
        for (float far = 0; far <= Farthest; far += Step)
            foreach (float way in Ways)
            {
                var place = fallen.Position + Toward(way) * far;
                foreach (float side in (ReadOnlySpan<float>)[90, -90])
                {
                    if (!IsFree(place) || !IsFree(place + Toward(side) * Length) || !IsFree(place - Toward(side) * Beside)) continue;
                    if (Field.IsBehindFort(new(place.X, place.Z)) || IsBehindFlag(place + Toward(side) * Face)) continue;
                    if (clearOfPlayer && IsAtPlayer(fallen, place + Toward(side) * (Length / 2))) continue;
                    fallen.Angles = new(0, Field.CameraHeading + side + 180, 0);
                    fallen.TweenMove(place, ThrowSeconds).Ease(Ease.OutQuad);
                    if (Engine.HasEnded && Engine._deathCamParent is { } closeUp) closeUp.TweenMove(place, ThrowSeconds);
                    return true;
                }
            }

        return false;
    }

    /// <summary>One of them would hide the other.</summary>
    private bool IsAtPlayer(Transform fallen, Vector3 middle) => _player != null && _player.Transform != fallen
        && Vector3.Distance(_player.Transform.Position with { Y = 0 }, middle with { Y = 0 }) < Crowded;

    private Vector3 Toward(float way) => Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, Field.CameraHeading + way, 0));

    private bool IsFree(Vector3 place) => Field.IsFree(new(place.X, place.Z));

    private bool IsBehindFlag(Vector3 face) => Engine.LevelForts.Exists(fort =>
    {
        if (fort == null) return false;
        var way = face - fort.Transform.Position - FortKit.FlagPlace;
        float aside = way.X * Field.View.Z - way.Z * Field.View.X, behind = way.X * Field.View.X + way.Z * Field.View.Z;
        return aside is > LeftOfFlag and < RightOfFlag && behind is > 0 and < BehindFlag;
    });

    private static Vector3 HeadOf(Transform loser) => loser.Object.FindDeep("Neck")?.Transform.Position ?? loser.Position;

    /// <summary>At his feet, beside him as the camera sees it, or wherever there is room.</summary>
    private Vector3 FindPlace(Transform loser)
    {
        var rival = loser.Position;
        var head = HeadOf(loser) - rival;
        float side = head.X * Field.View.Z - head.Z * Field.View.X > 0 ? -1 : 1;
        foreach (float way in Ways)
        {
            var place = rival + Toward(way * side) * Beside;
            if (IsFree(place)) return place with { Y = 0 };
        }

        return rival with { Y = 0 };
    }
}
