namespace Quandrel.GrillRush.Customers;

using R3;

/// <summary>The order that somebody has come with.</summary>
public sealed class Customer(int fullOrder, int stars) : ICustomerData
{
    private readonly ReactiveProperty<int> _amountFilled = new(0);
    private readonly int _fullOrder = fullOrder;
    private readonly int _stars = stars;

    public ReadOnlyReactiveProperty<int> CountOfOrderFilled => _amountFilled;

    public int OrderAmount => _fullOrder;

    public int Stars => _stars;

    public int RemainingToBeFilled => _fullOrder - _amountFilled.Value;

    public bool IsOrderFilled => _amountFilled.Value == _fullOrder;

    public void Fill(int reduction) => _amountFilled.Value += reduction;
}
