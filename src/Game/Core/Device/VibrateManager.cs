/*
 * Plays a long vibration as weak pulses, at least .52 seconds apart. The Play methods only set the
 * remaining time, replacing a running train; OnUpdate charges .52 seconds for each pulse and stops
 * when the rest falls below zero. The strong and weak single vibrations bypass the train and go
 * straight to NativeSample.
 */
namespace LumoGame;

/// <summary>Turns long vibrations into trains of pulses.</summary>
[StandsReady]
public sealed class VibrateManager : MonoSingleton<VibrateManager>
{
    private const float VibrateOnceTime = .52f, LeastRemainder = .25f, OnePulse = .53f;
    private const int tryVibrateInterval = 300;
    private const int TrainPulseLength = 500, SinglePulseLength = 100, Weak = 10, Strong = 50;

    private bool isPlaying;
    private float timer, totalTime;
    private long lastTryVibrateTimeStamp;

    public void PlayVibrate(float duration)
    {
        // A small remainder costs a pulse: 1.2 leaves .16, is cut to .95 and gives one, while 1.4
        // leaves .36, stays and gives two. The lower bound of .52 ends at zero, which still earns
        // one pulse.
        if (duration % VibrateOnceTime < LeastRemainder) duration -= LeastRemainder;
        Play(Math.Max(duration, VibrateOnceTime));
    }

    /// <summary>
    /// Taking .52 from float.MaxValue changes nothing at that precision, so the train runs until
    /// StopVibrate or another Play.
    /// </summary>
    public void PlayVibrateLoop() => Play(float.MaxValue);

    public void PlayOnce() => Play(OnePulse);

    public void PlayOnceIfNotPlaying()
    {
        if (!isPlaying) PlayOnce();
    }

    public void StopVibrate() => isPlaying = false;

    public void ViberateStronglyOnce() => NativeSample.Vibrate(SinglePulseLength, Strong);

    public void ViberateWeaklyOnce()
    {
        var now = TimeUtils.GetTimeStamp(false);
        if (now - lastTryVibrateTimeStamp < tryVibrateInterval) return;
        // Refused calls leave the stamp alone, so a steady stream of calls still vibrates once an
        // interval.
        lastTryVibrateTimeStamp = now;
        NativeSample.Vibrate(SinglePulseLength, Weak);
    }

    protected override void OnUpdate()
    {
        if (!isPlaying) return;
        if (timer > 0)
        {
            timer -= Node.App.Clock.Delta;
            return;
        }
        timer = VibrateOnceTime;
        totalTime -= VibrateOnceTime;
        if (totalTime < 0) StopVibrate();
        else NativeSample.Vibrate(TrainPulseLength, Weak);
    }

    private void Play(float seconds)
    {
        isPlaying = true;
        timer = 0;
        totalTime = seconds;
    }
}
