namespace Teskor;

/// <summary>What an object with a <see cref="LuaBehaviour"/> is to the interface.</summary>
public enum PanelType
{
    None,
    Panel,
    Item,
    TabContent,
}
