namespace Quandrel.Home.Grid;

using Quandrel.Home.Animals;
using Quandrel.Home.Pets;
using Quandrel.Runtime;

/// <summary>Lets an item be picked and lifted.</summary>
public sealed class GridItemBehaviour : Component
{
    /// <summary>The visible part.</summary>
    public required Transform _model;

    public float _floatingHeight = 0.2f;
    public float _floatingUpDuration = 0.2f;
    public Ease _floatingUpEase = Ease.OutQuad;
    public float _floatingDownDuration = 0.2f;
    public Ease _floatingDownEase = Ease.OutBounce;

    /// <summary>Raised when it is taken up.</summary>
    public event Action? Lifted;

    public bool IsFloating { get; private set; }

    public void SetFloating(bool isFloating)
    {
        IsFloating = isFloating;
        _model.CompleteTweens();
        if (isFloating) _model.TweenLocalMoveY(_floatingHeight, _floatingUpDuration).Ease(_floatingUpEase);
        else _model.TweenLocalMoveY(0, _floatingDownDuration).Ease(_floatingDownEase);
        if (isFloating) Lifted?.Invoke();
        TellAnimals();
    }

    /// <summary>Nobody sits on what is carried about; what is set down invites new birds.</summary>
    private void TellAnimals()
    {
        foreach (var spot in Object.GetAllInChildren<BirdSpot>())
        {
            if (IsFloating) spot.SpotDisturbed();
            else spot.RequestBird();
        }

        foreach (var spot in Object.GetAllInChildren<PetSpot>()) spot.SpotDisturbed();
    }

    protected override void OnDestroyed() => _model.KillTweens();
}
