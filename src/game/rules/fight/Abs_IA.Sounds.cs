using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

// A sound of its own, which it can hold or cut short.
public abstract partial class Abs_IA
{
    private Speaker? MaSourceDeSon;

    public void CallSoundOnMe(UnSon SonAJouer, bool ToLoop) =>
        MaSourceDeSon = SoundManager.CallSoundOn(Owner, (SonAJouer.leSon, 1), ToLoop) ?? MaSourceDeSon;

    public void PauseSoundOnMe() => MaSourceDeSon?.Pause();

    public void UnpauseSoundOnMe() => MaSourceDeSon?.Resume();

    public void StopSoundOnMe() => MaSourceDeSon?.Stop();
}
