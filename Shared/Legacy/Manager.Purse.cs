using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Legacy;

/// <content>Gems and supply, with their counters; the companions and how they are won.</content>
public sealed partial class Manager
{
    private const float FlightSeconds = .6f, FlightPause = .2f, PartyDelay = 1, PetPause = .3f, PetDistance = 2, HexaPetSize = 1.5f, Hurry = 5;

    private Routine? party;
    private Tween? tween;
    private Transform? punched;
    private WorldClock.ScaleRequest? hurry;
    private int gemsUnderWay;
    private bool isOffering;

    public void AddGems(int amount)
    {
        gems += amount;
        isStored = false;
        AnimateCounter(gemIcon);
    }

    /// <summary>Whoever has too few is offered some, and keeps what he has.</summary>
    public bool SubtractGems(int amount)
    {
        if (gems < amount)
        {
            OpenGetGemsPopup();
            return false;
        }

        AddGems(-amount);
        return true;
    }

    public void AddSupply(int amount)
    {
        if (amount == 0) return;
        supply += amount;
        isStored = false;
        AnimateCounter(supplyIcon);
    }

    /// <summary>They fly into the counter one by one, from their usual place.</summary>
    public void AddGemsAnimated(Vector3 originPoint, int amount, float delay)
    {
        gemsUnderWay += amount;
        FlyGems(amount, delay, DisableToken).Forget();
    }

    public void OpenGetGemsPopup() => ShowOffer(true);

    public void CloseGetGemsPopup() => ShowOffer(false);

    /// <summary>Out of the offer of gems, if it is open.</summary>
    public bool StepBack()
    {
        if (!isOffering) return false;
        CloseGetGemsPopup();
        return true;
    }

    public void GetGemsButton()
    {
        AddGems(GemsOfButton);
        CloseGetGemsPopup();
    }

    private void ShowOffer(bool isOpen)
    {
        isOffering = isOpen;
        getGemsAnimator.Trigger(isOpen ? Open : Close);
    }

    /// <summary>None where nothing can be won.</summary>
    public Template? GetReward() => RandomItemIndex(gachaRewards.gRewards) is >= 0 and var index ? gachaRewards.gRewards[index].reward : null;

    /// <summary>None also where something else than a companion is drawn.</summary>
    public Template<NPC>? GetPetReward() => GetReward() as Template<NPC>;

    /// <summary>-1 where nothing can be won.</summary>
    public static int RandomItemIndex(GachaReward[] rewards) => WeightedDraw.Index(Array.ConvertAll(rewards, static entry => entry.chance));

    public void AddGachaRewardCompanion(Template<NPC> newCompanion)
    {
        companions.Add(newCompanion);
        isStored = false;
        AddPet(newCompanion);
    }

    /// <summary>Near the player, if there is one.</summary>
    public void AddPet(Template<NPC>? companion)
    {
        if (companion is null || !PlayerController.Exists(out var player)) return;
        var pet = companion.Create(NPC.FindPlaceBeside(player.Transform, PetDistance), Angles3.ToRotation(0, -180, 0));
        if (Scenes.Active.Name == HexaScene) pet.Transform.LocalScale = new(HexaPetSize);
    }

    /// <summary>All that he has by now; those won later come by themselves.</summary>
    private async Task AddPets(CancellationToken ct)
    {
        int count = companions.Count;
        await Wait.Seconds(PartyDelay, ct);
        for (int i = 0; i < count; i++)
        {
            AddPet(companions[i]);
            await Wait.Seconds(PetPause, ct);
        }
    }

    /// <summary>Nobody waits for the last gem to land; it counts all the same.</summary>
    private void TakeGemsUnderWay()
    {
        if (gemsUnderWay == 0) return;
        gems += gemsUnderWay;
        (gemsUnderWay, isStored) = (0, false);
    }

    private void CallParty()
    {
        party ??= new(this);
        party.Start(AddPets);
    }

    private async Task FlyGems(int amount, float delay, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        for (int i = 0; i < amount; i++)
        {
            var gem = gemTemplate.Create(canvas.Object);
            gem.Transform.Position = gemStartPoint.Position;
            gem.Transform.TweenMove(gemIcon.Transform.Position, FlightSeconds).OnComplete(() =>
            {
                gem.Destroy();
                if (gemsUnderWay == 0) return;
                gemsUnderWay--;
                AddGems(1);
            });
            await Wait.Seconds(FlightPause, ct);
        }
    }

    private void AnimateCounter(Image icon)
    {
        tween?.Kill();
        foreach (var swollen in (ReadOnlySpan<Transform?>)[punched, icon.Transform])
            if (swollen is not null) swollen.LocalScale = Vector3.One;
        punched = icon.Transform;
        tween = punched.TweenPunchScale(new(1.1f), .3f, vibrato: 1, elasticity: .2f);
    }

    private void FastForward()
    {
        if (DeveloperKeys.IsHeld(Key.F)) hurry ??= Clock.Scale(Hurry, nameof(Manager));
        else
        {
            hurry?.Dispose();
            hurry = null;
        }
    }
}
