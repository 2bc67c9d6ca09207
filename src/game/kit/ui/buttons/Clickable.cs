using Pellomar.Game.Audio;

namespace Pellomar.Game.Ui;

/// <summary>A button on a canvas. Only the first finger presses it.</summary>
public class Clickable : Component
{
    private readonly ButtonFeedback feedback;
    private Action? callbacks;
    private Action<int>? callbacksID;

    public Clickable() => feedback = new(this);

    /// <summary>Handed to the listeners that take a number.</summary>
    public int ID { get; set; }

    /// <summary>While false it doesn't move, sound or act.</summary>
    public bool clickable { get => feedback.IsActive; set => feedback.IsActive = value; }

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

    public float vibre_in_delay { get => feedback.Beat.InDelay; set => feedback.Beat.InDelay = value; }
    public float vibre_out_delay { get => feedback.Beat.OutDelay; set => feedback.Beat.OutDelay = value; }
    public float vibre_in_time { get => feedback.Beat.InTime; set => feedback.Beat.InTime = value; }
    public float vibre_out_time { get => feedback.Beat.OutTime; set => feedback.Beat.OutTime = value; }

    /// <summary>Moves under the finger.</summary>
    public bool animeScale { get; set; } = true;

    /// <summary>The scale at rest.</summary>
    public float baseScale { get => feedback.Rest.X; set => feedback.Rest = new(value); }

    /// <summary>How much larger it is under the pointer, and at the height of its beat.</summary>
    public float InScale { get => feedback.HoverScale; set => feedback.HoverScale = feedback.Beat.Peak = value; }

    /// <summary>How much smaller it is while pressed.</summary>
    public float Outscale { get => feedback.PressScale; set => feedback.PressScale = value; }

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

    public void StartVibre() => feedback.StartBeat();

    public void StopVibre() => feedback.StopBeat();

    /// <summary>Lets the picture of its object take the pointer.</summary>
    public void EnableRaycastOnImageComponent() => Get<Image>()?.TakesInput = true;

    public void DisableRaycastOnImageComponent() => Get<Image>()?.TakesInput = false;

    /// <summary>Clicks the button, for the pointer and for code. It hides the engine's <c>OnClick</c>, which any finger raises.</summary>
    public new virtual void OnClick()
    {
        if (!clickable) return;

        SoundManager.CallSound(SonClick);
        var (calls, callsWithId) = (callbacks, callbacksID);
        calls?.Invoke();
        callsWithId?.Invoke(ID);
    }

    protected virtual void OnOverEffect() => feedback.Hover();

    protected virtual void OnPressEffect() => feedback.Press();

    protected virtual void OnOutEffect() => feedback.Release();

    protected virtual void DoOnPointerDown() { }

    protected virtual void DoOnPointerUp() { }

    protected override void OnPointerEnter()
    {
        if (!IsFirstPointer) return;

        _isOver = true;
        if (animeScale) OnOverEffect();
    }

    protected override void OnPointerDown()
    {
        if (!IsFirstPointer) return;

        _isOver = _isDown = true;
        OnDownAction?.Invoke();
        if (animeScale) OnPressEffect();
        DoOnPointerDown();
    }

    protected override void OnPointerUp()
    {
        if (!_isDown || !IsFirstPointer) return;

        // A list that takes the drag ends the press too, with the finger still down.
        Release(isClick: Input.Pointer.Phase == PointerPhase.Ended);
        DoOnPointerUp();
    }

    protected override void OnPointerExit()
    {
        if (_isOver && IsFirstPointer) Release(isClick: false);
    }

    protected override void OnEnable() => feedback.Resume();

    protected override void OnDisable()
    {
        _isOver = _isDown = false;
        feedback.Halt();
    }

    protected override void OnDestroy() => RemoveClickListeners();

    private static bool IsFirstPointer => Input.Pointer.Id == 0;

    private void Release(bool isClick)
    {
        _isOver = _isDown = false;
        if (animeScale) OnOutEffect();
        if (isClick) OnClick();
        OnUpAction?.Invoke();
    }
}
