namespace zub.model;

/// <summary>What happened to a buff.</summary>
public enum BuffDealType
{
    add = 1,
    update,
    delete,
}
