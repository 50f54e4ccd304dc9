namespace Server.shop;

/// <summary>Something that is sold for money.</summary>
/// <param name="Item">The thing that the player gets.</param>
/// <param name="StoreId">The publisher's name for it.</param>
/// <param name="Price">In hundredths of the currency's unit.</param>
internal sealed record Product(uint Item, string StoreId, string Name, uint Price);
