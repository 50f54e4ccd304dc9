namespace zub.ui;

/// <summary>Bands of the dialog stack; a dialog never lies below one of a lower band.</summary>
public enum UIStackType
{
    MAINUI = 1,
    NORMAL,
    HIGHER,
    TOPMOST,
}
