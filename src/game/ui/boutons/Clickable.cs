using Pellomar.Game.Audio;

namespace Pellomar.Game.Ui;

/// <summary>A button on a canvas. Only the first finger presses it.</summary>
public class Clickable : Component
{
    private readonly Ressort ressort;
    private Action? callbacks;
    private Action<int>? callbacksID;

    public Clickable() => ressort = new(this);

    /// <summary>Handed to the listeners that take a number.</summary>
    public int ID { get; set; }

    /// <summary>While false it doesn't move, sound or act.</summary>
    public bool clickable { get => ressort.Actif; set => ressort.Actif = value; }

    /// <summary>Beats, to be noticed.</summary>
    public bool vibre
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            if (value) StartVibre();
            else StopVibre();
        }
    }

    public float vibre_in_delay { get => ressort.Battement.InDelay; set => ressort.Battement.InDelay = value; }
    public float vibre_out_delay { get => ressort.Battement.OutDelay; set => ressort.Battement.OutDelay = value; }
    public float vibre_in_time { get => ressort.Battement.InTime; set => ressort.Battement.InTime = value; }
    public float vibre_out_time { get => ressort.Battement.OutTime; set => ressort.Battement.OutTime = value; }

    /// <summary>Moves under the finger.</summary>
    public bool animeScale { get; set; } = true;

    /// <summary>The scale at rest.</summary>
    public float baseScale { get => ressort.Repos.X; set => ressort.Repos = new(value); }

    /// <summary>How much larger it is under the pointer, and at the height of its beat.</summary>
    public float InScale { get => ressort.Survol; set => ressort.Survol = ressort.Battement.Sommet = value; }

    /// <summary>How much smaller it is while pressed.</summary>
    public float Outscale { get => ressort.Presse; set => ressort.Presse = value; }

    public _IDSon SonClick { get; set; } = _IDSon.none;

    public Action? OnDownAction { get; set; }

    /// <summary>Called when the finger is lifted, or leaves.</summary>
    public Action? OnUpAction { get; set; }

    protected override bool ShowsHand => clickable;

    protected bool _isOver { get; private set; }

    protected bool _isDown { get; private set; }

    /// <summary>Held once, however often it is added. What listeners add or remove counts from the next click.</summary>
    public void AddClickListener(Action listener)
    {
        if (callbacks?.GetInvocationList().Contains(listener) != true) callbacks += listener;
    }

    public void AddClickListener(Action<int> listener)
    {
        if (callbacksID?.GetInvocationList().Contains(listener) != true) callbacksID += listener;
    }

    public void RemoveClickListener(Action listener) => callbacks -= listener;

    public void RemoveClickListener(Action<int> listener) => callbacksID -= listener;

    public void RemoveClickListeners()
    {
        callbacks = null;
        callbacksID = null;
    }

    public void StartVibre() => ressort.StartVibre();

    public void StopVibre() => ressort.StopVibre();

    /// <summary>Whether the picture of its object stops the pointer.</summary>
    public void EnableRaycastOnImageComponent() => Get<Image>()?.TakesInput = true;

    public void DisableRaycastOnImageComponent() => Get<Image>()?.TakesInput = false;

    /// <summary>The click itself, for the pointer and for code. It hides the engine's step, which knows nothing of who may press.</summary>
    public new virtual void OnClick()
    {
        if (!clickable) return;

        SoundManager.CallSound(SonClick);
        var (appels, appelsID) = (callbacks, callbacksID);
        appels?.Invoke();
        appelsID?.Invoke(ID);
    }

    protected virtual void OnOverEffect() => ressort.Survoler();

    protected virtual void OnPressEffect() => ressort.Presser();

    protected virtual void OnOutEffect() => ressort.Relacher();

    protected virtual void DoOnPointerDown() { }

    protected virtual void DoOnPointerUp() { }

    protected override void OnPointerEnter()
    {
        if (!DuPremierDoigt) return;

        _isOver = true;
        if (animeScale) OnOverEffect();
    }

    protected override void OnPointerDown()
    {
        if (!DuPremierDoigt) return;

        _isOver = _isDown = true;
        OnDownAction?.Invoke();
        if (animeScale) OnPressEffect();
        DoOnPointerDown();
    }

    protected override void OnPointerUp()
    {
        if (!_isDown || !DuPremierDoigt) return;

        // A list that takes the drag ends the press too, with the finger still down.
        Lacher(clic: Input.Pointer.Phase == PointerPhase.Ended);
        DoOnPointerUp();
    }

    protected override void OnPointerExit()
    {
        if (_isOver && DuPremierDoigt) Lacher(clic: false);
    }

    protected override void OnEnable() => ressort.Reprendre();

    protected override void OnDisable()
    {
        _isOver = _isDown = false;
        ressort.Arreter();
    }

    protected override void OnDestroy() => RemoveClickListeners();

    private static bool DuPremierDoigt => Input.Pointer.Id == 0;

    private void Lacher(bool clic)
    {
        _isOver = _isDown = false;
        if (animeScale) OnOutEffect();
        if (clic) OnClick();
        OnUpAction?.Invoke();
    }
}
