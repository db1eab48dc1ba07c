namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// While there is not a coin left, a hand points at the way to the games. Who stands on land for sale, or is led there by an arrow, is also told
/// what it costs, and that coins come from there; and so is whoever has paid his last ones, where they went.
/// </summary>
internal sealed class EmptyPurse : Component
{
    private const float Width = 470, Height = 140, Patience = .8f, Seconds = .3f, CoinsFly = 3, Reading = 5;

    private readonly List<SceneObject> hands = [];
    private GridEngine? grid;
    private BendPoint? view;
    private RestingStick? stick;
    private GridSectionDepositPoint? taker;
    private int lastCoins;
    private float waited, emptySince = float.MaxValue, toRead;

    public required MainButtonsUIRoot Purse { get; init; }
    public required SceneObject Bubble { get; init; }

    /// <summary>The ways to the games, the shortest first; the hand points at the first that is there.</summary>
    public required SceneObject[] Ways { get; init; }

    /// <summary>For long enough that no coins are on their way into it.</summary>
    public bool IsEmpty => Clock.RealTime > emptySince + CoinsFly;

    /// <summary>Hangs below the coins that are missing.</summary>
    public static SceneObject Build() => new("Empty Purse", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -22, Width, Height), active: false)
    {
        new BubbleFace { IsTailOnTop = true },
        Widgets.Text(RectTransform.Fill(20, 20, 20, 18), "", Theme.Plain(44) with { Wrap = true }),
    };

    protected override void OnCreated()
    {
        foreach (var way in Ways)
        {
            var hand = TappingHand.Create();
            hand.SetActive(false);
            way.Add(hand);
            hands.Add(hand);
        }
    }

    protected override void OnUpdate()
    {
        if (Purse.Coins > 0) emptySince = float.MaxValue;
        else emptySince = MathF.Min(emptySince, Clock.RealTime);
        int way = IsEmpty ? Array.FindIndex(Ways, static way => way.ActiveSelf) : -1;
        if (way >= 0 && !Input.Reaches(Ways[way], ((RectTransform)Ways[way].Transform).ScreenRect.Centre)) way = -1;     // another hand leads him
        if (stick == null) stick = Scenes.Find<RestingStick>();
        if (stick != null && stick.IsTeaching) way = -1;       // he learns to walk first
        for (int i = 0; i < hands.Count; i++) hands[i].SetActive(i == way);
        if (grid == null) grid = Scenes.Find<GridEngine>();
        if (view == null) view = Scenes.Find<BendPoint>();
        bool isWaiting = grid != null && grid.CurrentTriggeredSection.CurrentValue.HasValue && !view!.Builder.IsLive, wasShown = waited >= Patience;
        NoteTaker(isRead: wasShown && way >= 0);
        var goal = way >= 0 ? Goal : null;
        waited = (isWaiting || taker != null || goal != null) && Purse.Coins == 0 ? waited + Clock.Delta : 0;
        if (waited >= Patience == wasShown) return;
        Bubble.Transform.KillTweens();
        if (wasShown)
        {
            Bubble.Transform.TweenScale(0, Seconds).OnComplete(() => Bubble.SetActive(false));
            return;
        }

        var land = PointUnderFeet;
        if (land == null) land = taker;
        if (land == null) land = goal;
        if (land == null) return;
        Bubble.GetInChildren<Label>(includeInactive: true)!.Text =
            (land.Paid > 0 ? $"{land.Paid} paid, {land.Missing} to go!" : $"Yours for {land.Missing} coins!") + "\nMany games bring them.";
        Bubble.SetActive(true);
        Bubble.Transform.TweenScale(Vector3.One, Seconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    private static GridSectionDepositPoint? PointUnderFeet =>
        Scenes.FindAll<GridSectionDepositPoint>().Find(static land => land.IsPlayerInTrigger.CurrentValue);

    private static GridSectionDepositPoint? Goal
    {
        get
        {
            foreach (var way in Scenes.FindAll<WayToPay>())
                if (way.Goal != null) return way.Goal;
            return null;
        }
    }

    /// <summary>What got the last coin is named until that could be read, also by whoever had a chest before his eyes meanwhile.</summary>
    private void NoteTaker(bool isRead)
    {
        bool isPaid = Purse.Coins == 0 && lastCoins > 0 && PointUnderFeet != null;
        lastCoins = Purse.Coins;
        if (isPaid) (taker, toRead) = (PointUnderFeet, Reading);
        if (isRead) toRead -= Clock.Delta;
        if (toRead <= 0 || Purse.Coins > 0) taker = null;
    }
}
