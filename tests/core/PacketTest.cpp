#include "core/Packet.h"
#include "core/Digest.h"
#include "core/ReadId.h"
#include <gtest/gtest.h>

TEST(Packet, EveryFieldComesBackWithItsSign) {
    CLgcBitSet flags(std::vector<std::uint8_t>(3));
    flags.set(17, 1);
    flags.set(24, 1); // does nothing: three bytes have only the bits 0 to 23
    CLgcOBuff out;
    out.outputMsgHead(81, 5).outputByte(200).outputChar(-3).outputShort(-300).outputUShort(65000).outputInt(
        -70000);
    out.outputUInt(4000000000)
        .outputInt64(-5000000000)
        .outputString("体力")
        .outputBitSet(flags)
        .outputByte(9);
    CLgcIBuff in(out.payload());
    EXPECT_EQ(in.inputByte(), 200);
    EXPECT_EQ(in.inputChar(), -3);
    EXPECT_EQ(in.inputShort(), -300);
    EXPECT_EQ(in.inputUShort(), 65000);
    EXPECT_EQ(in.inputInt(), -70000);
    EXPECT_EQ(in.inputUInt(), 4000000000);
    EXPECT_EQ(in.inputInt64(), -5000000000);
    EXPECT_EQ(in.inputString(), "体力");
    CLgcBitSet back = in.inputLgcBitSet();
    EXPECT_EQ(back.touint(), 1u << 17);
    EXPECT_EQ(back.at(17) + back.at(16) + back.at(24) + back.at(-1), 1);
    EXPECT_EQ(in.bytesLeft(), 1u);
    EXPECT_FALSE(in.failed());
}

TEST(Packet, TheBytesAreLittleEndianAfterAnEightByteHeader) {
    CLgcOBuff out;
    out.outputMsgHead(0x1234, 1).outputShort(0x0102).outputString("A");
    EXPECT_EQ(out.message(), (std::vector<std::uint8_t>{5, 0, 0, 0, 0x34, 0x12, 1, 0, 2, 1, 1, 0, 'A'}));
}

TEST(Packet, AReaderPastItsEndStaysFailedAndGivesZeros) {
    const std::uint8_t bytes[] = {7, 0, 'a', 'b', 1};
    CLgcIBuff in{bytes};
    EXPECT_EQ(in.inputString(), "") << "the text should have 7 bytes, but only 3 are left";
    EXPECT_TRUE(in.failed());
    EXPECT_EQ(in.inputByte(), 0) << "after an error nothing more is read, although bytes are left";
    EXPECT_EQ(in.inputInt64(), 0);
    EXPECT_EQ(in.inputLgcBitSet().at(0), 0);
    EXPECT_EQ(in.checkCount(1, 1), 0);
    EXPECT_EQ(in.payload().size(), 5u);
}

TEST(Packet, AnIdThatDoesNotFitIntoAnIntIsBroken) {
    const auto payload = CLgcOBuff().outputMsgHead(1).outputUInt(2147483647).outputUInt(2147483648);
    CLgcIBuff in(payload.payload());
    EXPECT_EQ(readId(in), 2147483647);
    EXPECT_FALSE(in.failed());
    EXPECT_EQ(readId(in), 0);
    EXPECT_TRUE(in.failed());
}

TEST(Packet, ACountThatTheMessageCannotHoldIsRejected) {
    const std::uint8_t bytes[10] = {};
    const struct {
        std::int64_t count;
        std::size_t size;
        int loops;
    } cases[] = {{5, 2, 5}, {0, 4, 0}, {6, 2, 0}, {-1, 1, 0}, {4294967295, 1, 0}, {11, 0, 0}};
    for (auto [count, size, loops] : cases) {
        CLgcIBuff in{bytes};
        EXPECT_EQ(in.checkCount(count, size), loops) << count;
        EXPECT_EQ(in.failed(), loops != count) << count;
    }
}

TEST(Packet, ATextTooLongForItsCountIsCutAtAWholeCharacter) {
    std::string text;
    while (text.size() < 70000) text += "体";
    CLgcOBuff out;
    out.outputMsgHead(1).outputString(text).outputByte(9);
    CLgcIBuff in(out.payload());
    EXPECT_EQ(in.inputString().size(), 65535u);
    EXPECT_EQ(in.inputByte(), 9);
}

TEST(Digest, MatchesStandardValuesAndDecodesWhatItEncodes) {
    EXPECT_EQ(md5Text("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_TRUE(sameDigest("900150983CD24FB0", "900150983cd24fb0"));
    EXPECT_FALSE(md5File("/none"));
    CLgcOBuff::setDigestKey("key");
    EXPECT_EQ(CLgcOBuff::digest(1, 2, "user"), md5Text("key|1|2|user"));
    for (std::int64_t value : {std::int64_t{0}, std::int64_t{-1}, INT64_MIN, std::int64_t{123456789012}})
        for (std::int64_t key : {0u, 1u, 0xFFFFFFFFu}) {
            EXPECT_EQ(decodeInt64Value(encodeInt64Value(value, key), key), value);
            EXPECT_EQ(encodeInt64Value(decodeInt64Value(value, key), key), value);
            EXPECT_NE(encodeInt64Value(value, key), value);
        }
}
