namespace Engine;

/// <summary>A switch that is on or off, alone or as one choice of a group.</summary>
public class Toggle : Pressable, IPointerClick, ISubmit
{
    private bool on;

    [Stored]
    public bool On
    {
        get => on;
        set => Switch(value);
    }

    [Stored]
    public ToggleGroup? Group
    {
        get;
        set
        {
            if (field == value) return;
            field?.Members.Remove(this);
            field = value;
            if (IsActive()) Join();
        }
    }

    /// <summary>Drawn only while the toggle is on.</summary>
    [Stored]
    public Graphic? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    [Stored] public UiEvent<bool> Changed { get; private set; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == 0 && CanPress()) On = !On;
    }

    public virtual void OnSubmit(PointerEvent e)
    {
        if (CanPress()) On = !On;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Join();
        ShowMark();
    }

    protected override void WhenDisabled()
    {
        Group?.Members.Remove(this);
        base.WhenDisabled();
    }

    private void Switch(bool value)
    {
        if (on == value || (!value && IsLastChoice())) return;
        on = value;
        if (value && IsActive()) Group?.SwitchOthersOff(this);
        ShowMark();
        Changed.Invoke(value);
    }

    /// <summary>A toggle that comes to a group switched on takes over. It may get its group before it hears that it is enabled.</summary>
    private void Join()
    {
        if (!Group.Alive()) return;
        if (!Group.Members.Contains(this)) Group.Members.Add(this);
        if (on) Group.SwitchOthersOff(this);
    }

    private bool IsLastChoice() => IsActive() && Group.Alive() && !Group.MayBeEmpty && !Group.AnyOtherOn(this);

    private void ShowMark()
    {
        if (Mark.Alive()) Mark.Enabled = on;
    }
}
