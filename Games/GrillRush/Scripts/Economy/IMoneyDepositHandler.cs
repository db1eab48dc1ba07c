namespace Quandrel.GrillRush.Economy;

/// <summary>Lets the player pay.</summary>
public interface IMoneyDepositHandler
{
    void DepositMoney(IMoneySink sink);
}
