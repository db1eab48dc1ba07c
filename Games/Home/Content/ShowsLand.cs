namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Whoever stands and pays for land is seen before it: the camera goes round until the land lies behind him, and stays there while he looks at what
/// he has bought. His next step brings the usual view back, and whoever only walks past keeps it.
/// </summary>
internal sealed class ShowsLand : Component
{
    /// <summary>Degrees that the camera goes round at most. Land before him is in the picture anyway.</summary>
    private const float MostRound = 66, Before = 125;

    /// <summary>How far it steps back, and over to the land.</summary>
    private const float Back = 1.7f, Over = 1.85f;

    private const float PerSecond = 2.6f, BackPerSecond = 6, Lasts = 6, Step = .35f;

    /// <summary>Units a second: nobody walks so slowly.</summary>
    private const float Stands = .5f;

    private readonly List<StandHere> marks = [];
    private Vector3 usual, angles, before, place, way, shift;
    private float until, share, round;

    public required PlayerCharacterEngine Walk { get; init; }
    public required Transform Character { get; init; }

    /// <summary>Whether he pays, or looks at what he has paid for.</summary>
    public bool IsShowing => Clock.Time < until;

    /// <summary>Degrees by which the view differs from the usual one.</summary>
    public float Turn
    {
        get => Walk.PictureTurn;
        private set => Walk.PictureTurn = value;
    }

    private VirtualCamera Camera => Walk._followCharacterCamera;

    protected override void OnCreated() => (usual, angles) = (Camera.FollowOffset, Camera.Transform.LocalAngles);

    protected override void OnStarted() => marks.AddRange(Scenes.FindAll<StandHere>(includeInactive: true));

    protected override void OnLateUpdate()
    {
        bool stands = Vector3.Distance(before, Character.Position) <= Stands * Clock.Delta;
        before = Character.Position;
        foreach (var mark in marks)
            if (stands && mark != null && mark.Object.IsActive && mark.IsPaidAt) Show(mark.Where.Land);
        if (IsShowing && Vector3.Distance(place, Character.Position) > Step) until = 0;
        if (!IsShowing && share == 0) return;
        float pace = IsShowing ? PerSecond : BackPerSecond;
        (share, Turn) = (share.Nearing(IsShowing ? 1 : 0, pace), Turn.Nearing(IsShowing ? round : 0, pace));
        if (!IsShowing && share < .001f) (share, Turn) = (0, 0);
        Camera.Transform.LocalAngles = angles + new Vector3(0, Turn, 0);
        var (offset, last) = (Vector3.Transform(usual, Angles3.ToRotation(0, Turn, 0)), shift);
        shift = offset - usual + (way * Over - Vector3.Normalize(-offset) * Back) * share;
        Camera.FollowOffset += shift - last;
    }

    private void Show(Vector3 land)
    {
        if (!IsShowing) place = Character.Position;
        until = Clock.Time + Lasts;
        way = Vector3.Normalize((land - Character.Position) with { Y = 0 });
        float aside = Angles3.Difference(HomeScene.Heading, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
        round = MathF.Abs(aside) > Before ? 0 : Math.Clamp(aside, -MostRound, MostRound);
    }
}
