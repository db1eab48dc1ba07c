namespace Quandrel.GrillRush.Customers;

using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;

/// <summary>A customer who walks in the restaurant.</summary>
public interface ICustomer
{
    CustomerState State { get; set; }

    ICustomerData CustomerData { get; }

    /// <summary>What is handed over lies under it.</summary>
    Transform CarriedItemTransform { get; }

    void FaceCorrectDirection(ITable table);

    void AnimateMoving(bool isCarrying);

    void AnimateEating();

    void AnimateIdle();

    void AnimateSitting();

    void ShowSmileEmoji();

    void ShowYumEmoji();
}
